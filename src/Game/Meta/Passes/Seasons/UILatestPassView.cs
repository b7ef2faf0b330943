namespace Game.Meta;

/// <summary>The main season pass, whose levels can also be bought.</summary>
public sealed class UILatestPassView : SeasonPassView
{
    private const int Currency = GameConstants.CURRENCY_TYPE_BLUE_DIAMOND;

    public UILatestPassView() => UIPanelOpenType = UIPanelOpenType.PopupQueue;

    protected override Season? Running => Rules.Current;

    protected override string DescriptionKey => "pass_season_desc";

    private static LatestPassSystem Rules => LatestPassSystem.GetInstance();

    public override UIModel? CreateSample()
    {
        Rules.Start();
        Running!.Data.passScore = Math.Max(Running.Data.passScore, Running.Info.LvExp * 5 / 2);
        return null;
    }

    /// <summary>The argument is the hero that the player is after, if any.</summary>
    [Jump(SystemIds.SeasonPass)]
    internal static void Jump(object? args)
    {
        if (Rules.Current is not { } season)
        {
            UICommonTools.ShowTips("主角界面跳转通行证未开启");
        }
        else if (args is int role && role != season.Info.Host)
        {
            UICommonTools.ShowTips("对应活动尚未开启");
        }
        else
        {
            UIManagerExtension.CloseAllViewsWithoutDefaultMainViews();
            UIManager.GetInstance().Open<UILatestPassView>();
        }
    }

    protected override (string Product, string PerksKey) OfferOf(int track) => track == 1
        ? (Rules.Info!.AppleShopId_vip1, "pass_perks_gold")
        : (Running!.Data.isVip1 ? Rules.Info!.AppleShopId_vip2_1 : Rules.Info!.AppleShopId_vip2, "pass_perks_luxury");

    protected override void Deliver(string product) => Rules.OnGetVipSuccess(product);

    protected override void ShowExtraOffer(PriceButton button, Label caption)
    {
        button.Active = caption.Active = Running!.Level < Running.Info.Steps.Count;
        caption.Key = "pass_next_level";
        button.ShowCost(Currency, Rules.Info!.LvCost);
        button.Clicked.Set(BuyLevel);
    }

    private void BuyLevel()
    {
        if (!Rules.AddLevel(1))
        {
            UILackView.Show(Currency);
            return;
        }

        UICommonTools.ShowRewards(Running!.Ladder.ClaimAll());
        Refresh();
    }
}
