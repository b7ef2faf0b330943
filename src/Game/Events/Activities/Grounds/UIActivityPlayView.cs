namespace Game.Events.Activities;

/// <summary>An activity's grounds: the rewards for its points, the way to its shop and, if it has one, into its level.</summary>
public sealed class UIActivityPlayView : ActivityView<UIActivityPlayComponents>
{
    protected override string SampleActivity => ActivityIds.FestivalWeek;

    private ActivityLevel Level => new(Bundle);

    /// <summary>The argument is an activity id; without one the shop of any running activity will do.</summary>
    [Jump(SystemIds.ActivityShop)]
    internal static void Jump(object? args)
    {
        var bundle = ActivitySystem.GetInstance().ActivityBundles.Values.FirstOrDefault(bundle => bundle.IsOpen
            && (args == null ? ShelvesInfo.Of(bundle.activityInfo.Id).Count > 0 : bundle.activityInfo.Id == $"{args}"));
        if (bundle == null)
        {
            UICommonTools.ShowTips("角色界面跳转活动未开启飘字");
            return;
        }

        UIManagerExtension.CloseAllViewsWithoutDefaultMainViews();
        UIManager.GetInstance().Open<UIActivityPlayView>(new UIActivityModel(bundle));
        UIManager.GetInstance().Open<UIActivityShopView>(new UIActivityModel(bundle));
    }

    protected override void OnLoadedFunction()
    {
        Ui.Shop.Clicked.Add(() => UIManager.GetInstance().Open<UIActivityShopView>(new UIActivityModel(Bundle)));
        Ui.Key.Clicked.Add(() => CloseIf(Level.EnterWithTicket()));
        Ui.Coin.Clicked.Add(() => CloseIf(Level.EnterWithDiamonds()));
        Ui.Ad.Clicked.Add(() => UIVideoPopupModel.Offer(Level.AdvertId, Localization.Format("广告二次确认key01"), () =>
        {
            Level.GrantAdvertTickets();
            CloseIf(Level.EnterWithTicket());
        }));
    }

    protected override void OnActivityOpen()
    {
        if (Level.ClaimReached() is { Items.Count: > 0 } rewards)
        {
            UICommonTools.ShowRewards(rewards);
        }
    }

    protected override void RefreshLocalizationFunction()
    {
        var level = Level;
        var score = CoinProxy.GetInstance().GetNumber(Bundle.activityInfo.creditId);
        Ui.Header.Show(Bundle);
        Ui.Score.Text = $"{Localization.Format("活动界面key11")} {score}";
        Ui.List.Show(BonusInfo.Of(Bundle.activityInfo.Id).Select(bonus =>
            new Offer($"Bonus{bonus.number}", Localization.Format("activity_points_goal", bonus.creditNum), bonus.rewardIds[0], () => { })
            {
                Note = $"{Math.Min(score, bonus.creditNum)}/{bonus.creditNum}",
                Unavailable = level.IsClaimed(bonus) ? Offer.Claimed : Offer.NotYet,
            }));
        Ui.Shop.Active = ShelvesInfo.Of(Bundle.activityInfo.Id).Count > 0;
        Ui.Key.Active = level.StartLevel > 0 && level.Tickets > 0;
        Ui.Coin.Active = level.StartLevel > 0 && level.Tickets == 0;
        Ui.Ad.Active = Ui.Coin.Active && level.AdvertId > 0;
        Ui.Key.Show(level.TicketId, 1);
        Ui.Coin.Show(GameConstants.CURRENCY_TYPE_DIAMOND, level.EntryPrice);
        if (Ui.Ad.Active)
        {
            Ui.Ad.Show(level.AdvertId, Localization.Format("副本界面文字key05"));
        }
    }

    private void CloseIf(bool hasEntered)
    {
        if (hasEntered)
        {
            CloseSelf();
        }
    }
}
