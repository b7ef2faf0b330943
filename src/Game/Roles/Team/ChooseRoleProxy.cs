namespace Game.Roles;

/// <summary>The store of the team that fights in the main levels. Its leader is always the current hero.</summary>
public sealed class ChooseRoleProxy : ArchiveStore<ChooseRoleProxy, RTSChooseRole>
{
    public const int MaxRoleCount = 4;

    /// <summary>The working copy that the team screen edits.</summary>
    public List<int> UIRoleIDs { get; } = [];

    /// <summary>The team in order, without saved heroes that the catalogue no longer knows.</summary>
    public List<int> GetRoleIds() => [.. Data.DefaultRoles.Where(RoleTableDatas.GetInstance().roleTableDatas.ContainsKey)];

    public int GetRoleCount() => GetRoleIds().Count;

    public int GetRoleID(int index) => GetRoleIds()[index];

    /// <summary>-1 for a hero outside the team.</summary>
    public int GetRoleIndex(int roleID) => GetRoleIds().IndexOf(roleID);

    public void LoadFromRts()
    {
        UIRoleIDs.Clear();
        UIRoleIDs.AddRange(GetRoleIds());
    }

    public void SaveToRts() => Store(UIRoleIDs);

    /// <summary>The former leader leaves the team; it does not take the new leader's old place.</summary>
    public void ChangeLeader(int id) => Store([id, .. Data.DefaultRoles.Skip(1).Where(member => member != id)]);

    public override void ChangeUser() => Unload();

    protected override RTSChooseRole CreateData() => new(true) { DefaultRoles = { RoleTableDatas.GetInstance().DefaultRoleID } };

    private void Store(List<int> team)
    {
        Data.DefaultRoles.Clear();
        team.ForEach(Data.DefaultRoles.Add);
    }
}
