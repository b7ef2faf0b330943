namespace Game.Events.Activities;

/// <summary>The activity centre, with the daily gift and the ladder of the top-up days.</summary>
public sealed class UIActivityCenterView : ActivityView<UIActivityCenterComponents>
{
    protected override string SampleActivity => ActivityIds.AccrualRecharge;

    private static ActivityRechargeSystem Rules => ActivityRechargeSystem.GetInstance();

    protected override void RefreshLocalizationFunction()
    {
        var gift = new Offer("Gift", Localization.Format("activity_pack_daily"), ActivityRechargeSystem.FreeAwardDropID, () => Take(null))
        {
            Unavailable = Rules.IsCollectFreeAward ? Offer.Claimed : null,
        };
        Ui.Header.Show(Bundle);
        Ui.List.Show([gift, .. Rows<ActivityAccrualRechargeTableData>.All.Select(OfferOf)]);
    }

    private Offer OfferOf(ActivityAccrualRechargeTableData step)
    {
        var (days, needed) = (Rules.Data.RechargeDaysCount, step.rechargeDaysID);
        var title = Localization.Format("累积充值界面文字key03", days < needed ? $"<color=#FF0000>{days}</color>" : $"{days}", needed);
        var offer = new Offer($"Days{needed}", title, step.dropID, () => Take(step));
        return days < needed
            ? offer with { Errand = "task_go", Take = () => UIManagerExtension.InterfaceJumpFunction(SystemIds.ShopPackages) }
            : offer with { Unavailable = Rules.CanCollect(step) ? null : Offer.Claimed };
    }

    private void Take(ActivityAccrualRechargeTableData? step)
    {
        if (step == null)
        {
            Rules.CollectFreeAward();
        }
        else
        {
            Rules.Collect(step);
        }

        RefreshLocalizationFunction();
    }
}
