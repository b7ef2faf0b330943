namespace Game.Roles;

/// <summary>A constellation, the group that a hero belongs to.</summary>
[Table("collection_group")]
public sealed partial record CollectionGroupTableData(
    int id, string Bg, string Icon, int Order, string ConstellationKey,
    [Field("MagicElfUnlockStart")] int MagicElfUnlockStar,
    [Field("MagicElf")] int mysticId)
{
    public string Name => Localization.Format(ConstellationKey);

    /// <summary>Its heroes, the strongest of the player's first.</summary>
    public List<int> RoleIDs => [.. RoleRoster.ByGrowth().Select(role => role.RoleID).Where(Has)];

    public bool Has(int roleID) => RoleTableDatas.GetInstance().GetRoleTableData(roleID)?.collectionID == $"{id}";
}
