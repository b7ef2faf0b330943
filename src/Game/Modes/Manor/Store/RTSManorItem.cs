namespace Game.Modes.Manor;

/// <summary>One square of a period's board.</summary>
public sealed partial class RTSManorItem : ArchivesModelBase
{
    private const int FirstGuard = 2;
    private const int MaxGuards = 3;

    public partial int X { get; set; }

    public partial int Y { get; set; }

    public partial int ConfigID { get; set; }

    public partial int StorageID { get; set; }

    public partial int ConfigType { get; set; }

    /// <summary>For a building its level, the number of its guards, and their ids; for a challenge square its number.</summary>
    public partial KwdList<string> Parameters { get; set; }

    public partial int CollectionID { get; set; }

    public partial string ChallengeTargetUID { get; set; } = "";

    public partial string Direction { get; set; } = "";

    /// <summary>The multiplier that a doubling square offers, or that a building adds to its next arrival.</summary>
    public partial int SuperDoubling { get; set; }

    public (int X, int Y) Cell() => (X, Y);

    public ManorItemLogicType Kind() => (ManorItemLogicType)ConfigType;

    public ManorBuildingType Look() => Rows<ManorBuildingType>.Get(ConfigID);

    public ManorBuildingGrade Grade() => Rows<ManorBuildingGrade>.Get(ConfigID);

    public int GetLevel() => UIHelper.ParseInt(Parameters.FirstOrDefault(), fallback: 1);

    public List<int> GetRoles() => [.. Parameters.Skip(FirstGuard).Select(id => UIHelper.ParseInt(id))];

    public void SetParameters(IEnumerable<string> values)
    {
        Parameters.Clear();
        foreach (var value in values)
        {
            Parameters.Add(value);
        }
    }

    public void SetBuilding(int level, IReadOnlyList<int> guards) =>
        SetParameters(guards.Prepend(guards.Count).Prepend(level).Select(value => $"{value}"));

    /// <summary>Returns the number of guards, or -1 when there is no room.</summary>
    public int AddRole(int roleID)
    {
        var guards = GetRoles();
        if (guards.Count >= MaxGuards)
        {
            return -1;
        }

        SetBuilding(GetLevel(), [.. guards, roleID]);
        return guards.Count + 1;
    }

    /// <summary>The later guards move up a place.</summary>
    public void RemoveRoleAtIndex(int index)
    {
        var guards = GetRoles();
        if (index < guards.Count)
        {
            guards.RemoveAt(index);
            SetBuilding(GetLevel(), guards);
        }
    }
}
