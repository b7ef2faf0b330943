namespace Game.Modes.Manor;

/// <summary>One square of a period's board.</summary>
public sealed partial class RTSManorItem : ArchivesModelBase
{
    private const int FirstGuard = 2;

    public partial int X { get; set; }

    public partial int Y { get; set; }

    public partial int ConfigID { get; set; }

    public partial int StorageID { get; set; }

    public partial int ConfigType { get; set; }

    /// <summary>For a building: its level, the number of its guards, and their ids.</summary>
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

    public void SetBuilding(int level, IReadOnlyList<int> guards)
    {
        Parameters.Clear();
        foreach (var value in guards.Prepend(guards.Count).Prepend(level))
        {
            Parameters.Add($"{value}");
        }
    }
}
