namespace Game.Meta;

/// <summary>A season of the main pass, with its products: the gold track, both tracks, and the upgrade from one to both.</summary>
[Table("battlepass")]
public sealed record LatestPassInfo(
    int Id,
    [Field("StartTimeStamp")] int Start,
    [Field("CloseTimeStamp")] int Close,
    string NameKey,
    string PassPointId,
    int LvExp,
    int ExtraChest,
    int Host,
    int LvCost,
    [Field("AppleShopId5")] string AppleShopId_vip1,
    [Field("AppleShopId4")] string AppleShopId_vip2,
    [Field("AppleShopId3")] string AppleShopId_vip2_1,
    int DropIdNew) : PassInfo(Id, Start, Close, NameKey, PassPointId, LvExp, ExtraChest, Host)
{
    protected override int[] PaidTypes => [1, 4];
}
