/*
 * Shows each slot of the shop as a card with either a price button or a video button.
 * RefreshLocalizationFunction rebuilds all of it, and it is also the callback after a sale and at
 * the end of the countdown, so that cards, stock and timer stay in step.
 */
namespace Game.Modes.Dungeons;

/// <summary>The endless dungeon's shop.</summary>
public sealed class UIEndlessDungeonShopView : UIBaseView<UIEndlessDungeonShopComponents>
{
    protected override void OnOpenFunction() =>
        BIEventHelper.SendEndlessDungeonShopEvent(BIEventHelper.eZombieShopStep.EnterShop);

    protected override void RefreshLocalizationFunction()
    {
        // Fetching the goods may redraw the shop and move its timestamp, so it comes before the
        // timer is started.
        Ui.Wares.Show(EndlessDungeonShopSystem.GetSlotGoods(), ShowWare);
        Ui.Timer.CountDown(() => EndlessDungeonShopSystem.SecondsLeft, TimeHelper.GeneralTimeFormat_3Parts,
            "地牢商店刷新时间文字", onEnd: RefreshLocalizationFunction);
    }

    private void ShowWare(UIEndlessDungeonShopComponents.Ware card, RTSEndlessDungeonShopItemData slot)
    {
        var ware = EndlessDungeonShopSystem.WareOf(slot);
        var isVideo = ware.AdID > 0;
        // A ware is sold out when its stock is 0 or, for a video ware, when today's videos are
        // used up.
        var isSoldOut = slot.RemainingTimes == 0 || (isVideo && !ware.HasVideoLeft);
        card.Root.Name = $"Ware{slot.SlotIndex}";
        card.Item.Show(ware.Item);
        card.Item.IsClaimed = isSoldOut;
        card.Title.Text = UICommonTools.GetItemName(ware.Item);
        card.Buy.Active = !isVideo;
        card.Dot.ActiveValue = ware.HasVideoLeft;
        // With 3 left of a quota of 5 this fills in "3/5".
        card.Remaining.Format(ware.QuotaNum < 0 ? "不限购文字内容" : "地牢商店限购次数文字", $"{slot.RemainingTimes}/{ware.QuotaNum}");
        card.Buy.Show(GameConstants.CURRENCY_TYPE_ZOMBIE_VENOM, (long)ware.Price);
        card.Buy.RestsFor(isSoldOut ? "shop_sold_out" : null);
        card.Buy.Clicked.Set(() => EndlessDungeonShopSystem.PurchaseOneGoods(slot, RefreshLocalizationFunction));
        card.Video.Active = isVideo;
        if (isVideo)
        {
            // For a video ware the line set above is replaced by the number that AdProxy gives for
            // its video.
            AdProxy.GetInstance().ReachUpperLimit_TodayPlayTimes(ware.AdID, out var remainder);
            card.Remaining.Format("地牢商店限购次数文字", remainder);
            card.Video.Show(ware.AdID, Localization.Format("按钮免费"));
            if (isSoldOut)
            {
                card.Video.SetInteractable(false);
            }

            card.Video.Clicked.Set(() => EndlessDungeonShopSystem.WatchAD(slot, RefreshLocalizationFunction));
        }
    }
}
