/*
 * Shows the VIP's perks with their configured amounts, and either the price or the days left.
 * Buying and receiving go through AlchemySystem, and their success posts MSG_ALCHEMY_VIEW_REFRESH,
 * which redraws this view while it is open.
 */
namespace Game.Growth;

/// <summary>What the kitchen's pass gives; it sells the pass, and hands out its daily elixir.</summary>
public sealed class UIAlchemyVipView : UIBaseView<UIAlchemyVipComponents>
{
    private static AlchemySystem Alchemy => AlchemySystem.GetInstance();

    protected override void OnLoadedFunction()
    {
        // BuyVip calls back after a paid purchase, so a failed one leaves the view as it was.
        Ui.Buy.Clicked.Add(() => Alchemy.BuyVip(_ => MSG_ALCHEMY_VIEW_REFRESH.Post()));
        Ui.Receive.Clicked.Add(() => UIAlchemyView.Receive(Alchemy.OnReceiveVip, Ui.Receive.Position));
    }

    protected override void OnOpenFunction() => MSG_ALCHEMY_VIEW_REFRESH.Listen(OpenScope, RefreshLocalizationFunction);

    protected override void RefreshLocalizationFunction()
    {
        Ui.Sheet.Title.Format("炼金特权标题", Alchemy._VIPDurationTime / TimeHelper.SecondsPerDay);
        (int Number, string Icon, int Amount)[] perks =
        [
            (1, "icon-cur-alchemy", Alchemy._VipAddRewardCount),
            (2, "icon-clock", Alchemy._VIPMakeReduceTime / TimeHelper.SecondsPerMinute),
            (3, "icon-shard", Alchemy._VipAddMakePiece),
            (4, "icon-refresh", Alchemy._VipAddRefreshCount),
        ];
        Ui.Perks.Show(perks, (row, perk) =>
        {
            row.Icon.Show(perk.Icon);
            // The perk's number picks both its title and its detail text, so it must stay with its
            // amount.
            row.Title.Key = $"炼金特权{perk.Number}";
            row.Detail.Format($"炼金特权详情{perk.Number}", perk.Amount);
        });

        Ui.Buy.Active = !Alchemy.IsVip;
        Ui.Buy.Text = PayProxy.GetInstance().DisplayProductPrice(Alchemy._ProductID);
        Ui.Receive.Active = Alchemy.ReceiveCountVip > 0;
        Ui.DaysLeft.Active = Alchemy.IsVip;
        // Whole days left plus one, so a day that has begun counts: 90,000 seconds give 1 + 1 = 2,
        // and the last day shows 1.
        Ui.DaysLeft.Format("VIP会员key06", ((Alchemy.VipEndTime - TimeHelper.GetTimeStamp()) / TimeHelper.SecondsPerDay) + 1);
    }
}
