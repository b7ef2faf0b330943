namespace Game.Home;

/// <summary>Something that another player wears or brings along; a level or star count of 0 is not shown.</summary>
public sealed record PlayerBelonging(RewardLook Look, long Level = 0, long Stars = 0)
{
    public static PlayerBelonging? OfProp(PropData? prop) =>
        prop == null ? null : new(LookOf(DropContentItemType.Item, prop.PropId), prop.PropLevel);

    public static PlayerBelonging? OfRole(ItemData? role) =>
        role == null ? null : new(LookOf(DropContentItemType.Role, role.ItemId), role.PropLevel, role.StarLevel);

    public static PlayerBelonging? OfToy(ItemData? toy) =>
        toy == null ? null : new(RewardLook.OfToy(int.CreateSaturating(toy.ItemId), int.CreateSaturating(toy.StarLevel)), toy.PropLevel);

    public static PlayerBelonging? OfRemain(ItemData? remain) =>
        remain != null && TableDatas.TryGetRow("remains", int.CreateSaturating(remain.ItemId), out var row)
            ? new(new RewardLook("", row.Text("Icon"), Quality: 1, Badge: row.Text("CellIcon")), remain.PropLevel, remain.StarLevel)
            : null;

    public static RewardLook LookOf(DropContentItemType kind, long id) =>
        RewardLook.Of(new DropResultItem(kind, int.CreateSaturating(id), 0));
}
