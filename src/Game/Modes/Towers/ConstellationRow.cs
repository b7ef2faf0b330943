namespace Game.Modes.Towers;

/// <summary>A group of heroes, as both towers ask for it.</summary>
[Table(RoleTableData.GroupTable)]
public sealed record ConstellationRow(int ID, string ConstellationKey, string Icon)
{
    public string Name => Localization.Format(ConstellationKey);

    public List<int> RoleIDs =>
    [
        .. RoleRoster.ByGrowth().Select(role => role.RoleID)
            .Where(id => RoleTableDatas.GetInstance().GetRoleTableData(id)?.collectionID == $"{ID}"),
    ];
}
