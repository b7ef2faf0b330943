namespace Game.Home;

/// <summary>
/// The place and look of a banner, by the name of its entry's class. Players of the configurations "h" to "z" get the banners in
/// <paramref name="LateOrder"/>; an order of 0 leaves the banner out.
/// </summary>
[Table("big_map")]
public sealed record BigMapRow(
    string ID, int Order, int LateOrder, string SystemID, int Land, string Scene, string Figure, string Key, string LineKey);
