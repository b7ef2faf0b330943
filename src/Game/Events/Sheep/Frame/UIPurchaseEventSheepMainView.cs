/*
 * Extends the common event hub with a door to the spending rewards and reports each opening before
 * the base class handles it.
 */
using Game.Events.PurchaseEvents;

namespace Game.Events.Sheep;

/// <summary>The hub of the sheep event.</summary>
public class UIPurchaseEventSheepMainView : PurchaseEventMainView
{
    protected override PurchaseEvent Event => SheepEvent.Current;

    protected override void OnLoadedFunction()
    {
        base.OnLoadedFunction();
        // Checked on load, not on each opening, so the door stays as it was decided then.
        if (PayStatisticsSubManager.IsOffered)
        {
            AddDoor("Spending", "icon-cur-piggy", "累计充值标题", OpenSpending, Event.Spending.OnShowRed);
        }
    }

    protected override void OnOpenFunction()
    {
        BIEventHelper.SendTreadEvent("TreadJoin", Event);
        base.OnOpenFunction();
    }

    private void OpenSpending() => UIManager.GetInstance().Open<UIPayRewardView>(new UIPurchaseEventModel(Event));
}
