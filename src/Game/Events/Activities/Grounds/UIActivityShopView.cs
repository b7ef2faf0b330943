/*
 * Draws the wares that ActivitySystem holds for the activity and passes purchases and rerolls back
 * to it. Refresh redraws all stalls from that state, and runs after a purchase, a reroll, a change
 * of texts, or a message about the shop or a newly obtained role. The view keeps no stock of its
 * own.
 */
namespace Game.Events.Activities;

/// <summary>The nine stalls of an activity.</summary>
public sealed class UIActivityShopView : ActivityView<UIActivityShopComponents>
{
    protected override string SampleActivity => ActivityIds.Parade;

    private static ActivitySystem Calendar => ActivitySystem.GetInstance();

    protected override void OnLoadedFunction() => Ui.Refresh.Clicked.Add(OnClickRefresh);

    protected override void OnOpenFunction()
    {
        MSG_ACTIVITY_REFRESH_SHOP.Listen(OpenScope, _ => Refresh());
        MSG_ROLE_OBTAIN_ROLE.Listen(OpenScope, _ => Refresh());
    }

    protected override void RefreshLocalizationFunction()
    {
        Ui.Header.Show("活动界面key04", "activity_shop_intro", Bundle.activityInfo, () => Bundle.LeftTime);
        Ui.Header.TimeLeft.CountDown(() => Bundle.LeftTime, FormatTime);
        Ui.Renewal.CountDown(() => Bundle.activityData.refreshTimestamp - TimeHelper.GetTimeStamp(), FormatTime);
        Refresh();
    }

    private static string FormatTime(long seconds) => Localization.Format("活动界面key06") + TimeHelper.GetHaveHourTimeFormat(seconds);

    private void Refresh()
    {
        // Asking with refresh: false is for drawing; a reroll asks with true. Index adds each
        // ware's position, which identifies the stall when buying and when testing for sold out.
        Ui.Wares.Show([.. Calendar.RandomWare(Bundle, refresh: false).Index()], (tile, slot) =>
        {
            var (index, wareId) = slot;
            tile.Root.Name = $"Ware{index}";
            // An id without a table row hides its tile and leaves the rest of it untouched. The
            // flag is set on each pass, so a tile returns once its stall holds a known ware.
            tile.Root.Active = Rows<WareInfo>.Find(wareId) != null;
            if (Rows<WareInfo>.Find(wareId) is not { } ware)
            {
                return;
            }

            tile.Title.Text = UICommonTools.GetItemName(ware.Goods);
            tile.Goods.Show(ware.Goods);
            tile.Buy.ShowCost(ware.paymentType, ware.price);
            tile.Buy.Clicked.Set(() => OnBuyWare(index, wareId));
            // A ware that cannot be bought looks the same as one that is sold out.
            tile.Goods.IsClaimed = Calendar.IsSoldOut(Bundle, index) || !ware.CanBuy;
            if (tile.Goods.IsClaimed)
            {
                tile.Buy.ShowUnavailable();
            }
        });

        var price = ActivitySystem.GetRefreshPrice(Bundle);
        Ui.Refresh.Means(Bundle.activityData.refreshCount);
        // A price of 0 is shown as a localized text instead of a number.
        Ui.Refresh.Show(
            ActivityConfig.SHOP_REFRESH_COIN_TYPE, price, price > 0 ? UIHelper.FormatCount(price) : Localization.Format("活动界面key08"));
    }

    private void OnBuyWare(int index, string wareId)
    {
        if (Calendar.BuyWare(Bundle, index, wareId))
        {
            Refresh();
        }
        else
        {
            UICommonTools.ShowTips("活动商店购买条件不足时文字");
        }
    }

    private void OnClickRefresh()
    {
        // The new wares are drawn up only once RefreshWare has agreed, and they must exist before
        // the redraw and the cascade that presents them.
        if (Calendar.RefreshWare(Bundle))
        {
            Calendar.RandomWare(Bundle, refresh: true);
            Refresh();
            Ui.Stall.Cascade();
        }
    }
}
