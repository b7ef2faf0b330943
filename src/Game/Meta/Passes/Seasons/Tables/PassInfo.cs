/*
 * Adds two tracks and two products to the shared season columns. The number of titles decides how
 * many tracks PointInfo loads, here the free and the gold one. GalaPassInfo inherits all of this
 * and only names another table.
 */
namespace Game.Meta;

/// <summary>A season of two tracks, counted in days from the start of its pass.</summary>
[Table("battlepass")]
public class PassInfo : SeasonInfo
{
    [Field("AppleShopId")]
    public string AppleShopId { get; init; } = "";

    [Field("AppleShopId2")]
    public string AppleShopId_plus { get; init; } = "";

    [Field("DropID")]
    public int DropId { get; init; }

    public override string[] TrackTitles { get; } = ["通行证奖励列表标题文字2", "通行证奖励列表标题文字1"];

    /// <summary>
    /// Both products bring levels, but only vip2 comes with a drop.
    /// </summary>
    public override IReadOnlyList<SeasonOffer> Offers => field ??=
    [
        new(VipEnum.vip1, AppleShopId, "购买通行证按钮文字", ["通行证购买弹窗福利文字1", "通行证购买弹窗福利文字2", "通行证购买弹窗福利文字3"])
        {
            BringsLevels = true,
        },
        new(VipEnum.vip2, AppleShopId_plus, "pass_gala_plus",
            ["通行证购买弹窗福利文字1", "通行证购买弹窗福利文字2", "通行证购买弹窗福利文字3", "通行证购买弹窗福利文字4"])
        {
            BringsLevels = true,
            DropID = DropId,
        },
    ];
}
