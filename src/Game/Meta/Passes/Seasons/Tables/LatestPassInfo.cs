/*
 * Reads a season with three tracks from the same table as PassInfo. Its three titles make
 * PointInfo load three tracks, and the luxury offers in turn look into that ladder for their toy.
 * The dates by which the season runs come from the inherited string columns.
 */
namespace Game.Meta;

/// <summary>A season of three tracks, whose levels can also be bought.</summary>
[Table("battlepass")]
public sealed class LatestPassInfo : SeasonInfo
{
    private static readonly string[] GoldPerks = ["新金通行证1", "新金通行证2"];
    private static readonly string[] LuxuryPerks = ["新豪华通行证1", "新豪华通行证2", "新豪华通行证3", "新豪华通行证4", "新豪华通行证5"];

    /// <summary>
    /// The column of StartStr as a number; RunAt and Length go by the string.
    /// </summary>
    [Field("StartTimeStamp")]
    public int Start { get; init; }

    [Field("CloseTimeStamp")]
    public int Close { get; init; }

    /// <summary>The price of a level in blue diamonds.</summary>
    [Field("LvCost")]
    public int LvCost { get; init; }

    [Field("AppleShopId5")]
    public string AppleShopId_vip1 { get; init; } = "";

    [Field("AppleShopId4")]
    public string AppleShopId_vip2 { get; init; } = "";

    [Field("AppleShopId3")]
    public string AppleShopId_vip2_1 { get; init; } = "";

    [Field("DropIDNew")]
    public int DropIdNew { get; init; }

    public override PassPoint.ItemEnum FirstTrackWithRedpoint => PassPoint.ItemEnum.vip1;

    public override string[] TrackTitles { get; } = ["通行证奖励列表标题文字2", "购买通行证按钮文字", "购买通行证按钮文字2"];

    public override IReadOnlyList<SeasonOffer> Offers => field ??=
    [
        new(VipEnum.vip1, AppleShopId_vip1, "购买通行证按钮文字", GoldPerks),
        LuxuryOffer(VipEnum.vip2, AppleShopId_vip2),
        LuxuryOffer(VipEnum.vip2_1, AppleShopId_vip2_1),
    ];

    /// <summary>
    /// The toy is the luxury prize of level 1, or null if that prize is of another kind.
    /// </summary>
    private SeasonOffer LuxuryOffer(VipEnum type, string product) => new(type, product, "购买通行证按钮文字2", LuxuryPerks)
    {
        BringsLevels = true,
        DropID = DropIdNew,
        Toy = PointInfo.Get(PassPoint.ItemEnum.vip2, 1).Prize is { Kind: PassPrize.Toy } toy ? toy : null,
    };
}
