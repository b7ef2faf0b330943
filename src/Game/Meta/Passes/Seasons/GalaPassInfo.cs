namespace Game.Meta;

/// <summary>A gala, with its products: the gold track, and the gold track with a bonus drop.</summary>
[Table("galabattlepass")]
public sealed record GalaPassInfo(
    int Id,
    [Field("StartTimeStamp")] int Start,
    [Field("CloseTimeStamp")] int Close,
    string NameKey,
    string PassPointId,
    int LvExp,
    int ExtraChest,
    int Host,
    string AppleShopId,
    [Field("AppleShopId2")] string AppleShopId_plus,
    int DropId) : PassInfo(Id, Start, Close, NameKey, PassPointId, LvExp, ExtraChest, Host)
{
    protected override int[] PaidTypes => [1];
}
