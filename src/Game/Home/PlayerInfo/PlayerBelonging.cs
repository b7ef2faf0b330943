namespace Game.Home;

/// <summary>Something that another player wears or brings along; a level or star count of 0 is not shown.</summary>
public sealed record PlayerBelonging(RewardLook Look, long Level = 0, long Stars = 0)
{
    /// <summary>The thing whose tips a tap opens; without one, its picture and name are all there is to tell.</summary>
    public DropResultItem? Item { get; private init; }

    /// <summary>Whether it is somebody with a name of their own, which stands below.</summary>
    public bool IsNamed => Look.Figure.Length > 0;

    public static PlayerBelonging? OfProp(PropData? prop) =>
        prop == null ? null : Of(DropContentItemType.Item, prop.PropId, prop.PropLevel);

    public static PlayerBelonging? OfRole(ItemData? role) =>
        role == null ? null : Of(DropContentItemType.Role, role.ItemId, role.PropLevel, role.StarLevel);

    public static PlayerBelonging OfWings(long skin) => Of(DropContentItemType.WingAvatar, skin);

    public static PlayerBelonging? OfToy(ItemData? toy) =>
        toy == null ? null : new(RewardLook.OfToy(int.CreateSaturating(toy.ItemId), int.CreateSaturating(toy.StarLevel)), toy.PropLevel);

    public static PlayerBelonging? OfRemain(ItemData? remain) =>
        remain != null && TableDatas.TryGetRow("remains", int.CreateSaturating(remain.ItemId), out var row)
            ? new(
                new RewardLook(Localization.Format(row.Text("RemainsName")), row.Text("Icon"), Quality: 1, Badge: row.Text("CellIcon")),
                remain.PropLevel,
                remain.StarLevel)
            : null;

    private static PlayerBelonging Of(DropContentItemType kind, long id, long level = 0, long stars = 0)
    {
        var item = new DropResultItem(kind, int.CreateSaturating(id), 0);
        return new(RewardLook.Of(item), level, stars) { Item = item };
    }
}
