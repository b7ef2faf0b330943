/*
 * Fills the page with the free daily gift and one offer for each step of the ladder. What can be
 * taken is decided by the rules and the store, and the page keeps no state of its own about it.
 * Both ways of collecting therefore call the rules first and then Refresh, which reads the new
 * state back into the buttons and the list.
 */
namespace Game.Events.Activities;

/// <summary>The daily gift, and the ladder for the days on which something was bought.</summary>
public sealed class UIActivityCenter_RechargePanel : UIActivityCenter_PanelBase
{
    public override string activityID => ActivityIds.AccrualRecharge;

    public override string TitleKey => "累积充值界面文字key01";

    public override string TextKey => "累积充值界面文字key02";

    public override bool HasRedpoint => Rules.IsExistRedpoint_accrualRecharge();

    private static ActivityRechargeSystem Rules => ActivityRechargeSystem.GetInstance();

    private static ActivityAccrualRechargeProxy Store => ActivityAccrualRechargeProxy.GetInstance();

    private UIActivityCenter_RechargePanelComponents Parts => field ??= UIActivityCenter_RechargePanelComponents.Bind(this);

    public override void Refresh()
    {
        var isTaken = Store.IsCollectFreeAward();
        Parts.Award.Show(DropSystem.GetInstance().GetPossibleDrop(ActivityRechargeSystem.FreeAwardDropID).Items[0]);
        Parts.Award.IsClaimed = Parts.Taken.Active = isTaken;
        // The button and its red dot go together and vanish once today's gift is taken.
        Parts.Take.Active = Parts.Dot.ActiveValue = !isTaken;
        Parts.List.Show(Rows<ActivityAccrualRechargeTableData>.All.Select(OfferOf));
    }

    protected override void OnBuilt() => Parts.Take.Clicked.Add(() =>
    {
        Rules.CollectFreeAward();
        Refresh();
    });

    private Offer OfferOf(ActivityAccrualRechargeTableData step)
    {
        var (days, needed) = (Store.RechargeDaysCount, step.rechargeDaysID);
        // The count is red while it falls short: with 2 days of 5 the 2 is coloured, with 5 of 5
        // it is plain.
        var title = Localization.Format("累积充值界面文字key03", days < needed ? $"<color=#FF0000>{days}</color>" : $"{days}", needed);
        var offer = new Offer($"Days{needed}", title, step.dropID, () => Collect(step)) { TakeKey = "累积充值界面文字key04" };
        // A collected step still has enough days, so it must be tested first or it would be
        // offered again. A step out of reach keeps its reward on show, but its button leads to the
        // shop instead of collecting.
        return Store.IsCollectAward(needed) ? offer with { Unavailable = "累积充值界面文字key06", IsTaken = true }
            : days >= needed ? offer
            : offer with
            {
                Errand = "累积充值界面文字key05",
                Take = () => UIManagerExtension.InterfaceJumpFunction(SystemIds.ShopPackages),
            };
    }

    private void Collect(ActivityAccrualRechargeTableData step)
    {
        Rules.Collect(step);
        Refresh();
    }
}
