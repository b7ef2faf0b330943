/*
 * Turns a tapped reward into a call of UITipsHelper.DisplayTips. HookCurrency gets a bubble with a
 * text made from its amount; other types go through TipsOf, and one that it maps to null opens
 * nothing.
 */
namespace Game.UI;

public static partial class UICommonTools
{
    /// <summary>Opens the tips of a reward that was tapped at a point of the canvas.</summary>
    public static void ClickDropItem(DropResultItem item, Vector2 point)
    {
        if (item.Type == DropContentItemType.HookCurrency)
        {
            // Whole hours only: a count of 45 gives 0 hours and the text with the plain count,
            // while 150 gives 2 and the rest is dropped.
            var (look, hours) = (RewardLook.Of(item), item.Count / 60);
            var description = hours < 1 ? Localization.Format("挂机金币分钟详情", item.Count) : Localization.Format("挂机金币说明key01", hours);
            // Dispatch reads icon, name and description from positions 1 to 3, so the first
            // argument only holds the place of the id.
            UITipsHelper.DisplayTips(UITipsType.CommonTips_WithSingleIcon, "", look.Icon, look.Name, description, point);
        }
        else if (TipsOf(item.Type) is { } tips)
        {
            UITipsHelper.DisplayTips(tips, item.ID, point);
        }
    }

    private static UITipsType? TipsOf(DropContentItemType type) => type switch
    {
        DropContentItemType.Currency or DropContentItemType.RandomCommonItem => UITipsType.CurrencyTips,
        DropContentItemType.Item => UITipsType.PropTips,
        DropContentItemType.Role or DropContentItemType.RolePiece => UITipsType.RoleTips,
        DropContentItemType.SpecialProducts => UITipsType.SpecialProductTips,
        DropContentItemType.FishingBait => UITipsType.FishBait,
        DropContentItemType.HolyPiece => UITipsType.MysticPiece,
        DropContentItemType.ActivityMystic => UITipsType.ActivityMystic,
        DropContentItemType.Avatar => UITipsType.Avatar,
        DropContentItemType.WingAvatar => UITipsType.Wing,
        DropContentItemType.CommonItem => UITipsType.CommonItem,
        _ => null,
    };
}
