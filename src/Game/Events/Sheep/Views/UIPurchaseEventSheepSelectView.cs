/*
 * Shows the level map and lets the current level start once the store says that it is open.
 * Starting clears the counts of props used and hands the entrance and a message to SheepSystem.
 * Dismissing the map posts the change to the level state; the end of the run does so only when a
 * heap is loaded.
 */
using Game.Events.PurchaseEvents;

namespace Game.Events.Sheep;

/// <summary>The level map of the sheep event. It also opens over a heap, and closing it there leaves the game.</summary>
public sealed class UIPurchaseEventSheepSelectView : PurchaseEventSelectView
{
    protected override PurchaseEvent Event => SheepEvent.Current;

    protected override int[] Currencies => [];

    protected override string TitleKey => "羊入口标题03";

    protected override bool CanStart => Store.CanPlay().CanPlay;

    private static PurchaseEventSheepProxy Store => PurchaseEventSheepProxy.GetInstance();

    public override void Dismiss()
    {
        CloseSelf();
        MSG_GAMESTATE_TRANS_2_LEVEL.Post();
    }

    protected override void OnOpenFunction()
    {
        base.OnOpenFunction();
        Ui.NextStamina.CountDown(
            () => SheepPhysicalAutoIncrease.SecondsToNext, left => left > 0 ? TimeHelper.GeneralTimeFormat_2Parts(left) : "");
    }

    protected override void OnRunEnded()
    {
        CloseSelf();
        // With no heap loaded, closing the map is enough.
        if (SheepSystem.GetInstance().levelData != null)
        {
            LeaveAfterNotice(MSG_GAMESTATE_TRANS_2_LEVEL.Post);
        }
    }

    protected override LevelStop Describe(LevelStop stop)
    {
        // Only the current level can show a countdown; the others get 0.
        var wait = stop.Level == Event.LevelProgressProxy.CurrentLevelID ? Store.CanPlay().WaitSeconds : 0;
        return stop with { WaitSeconds = wait, DropID = DropOf(stop) };
    }

    protected override string FormatTimeLeft(long seconds) => TimeHelper.GeneralTimeFormat_3Parts(seconds);

    protected override void ShowHelp() => UIManager.GetInstance().Open<UISheepHelperView>();

    protected override void Start()
    {
        // Asked afresh at the press, as the run may have ended since the map was drawn. A wait
        // above 0 means not open yet, and 0 means it will not open.
        var (canPlay, wait) = Store.CanPlay();
        if (!canPlay)
        {
            UICommonTools.ShowTips(wait > 0 ? "羊等待关卡开启提示" : "活动结束提示文本", TimeHelper.GeneralTimeFormat_3Parts(wait));
            return;
        }

        BIEventHelper.SendTreadEvent("TreadGameJoin", Event, ("Level", SheepEvent.Current.CurrentHeap));
        (Store.CostCancel, Store.CostTip, Store.CostRandom) = (0, 0, 0);
        SheepSystem.GetInstance().Play(SheepEvent.Current, MSG_PURCHASE_EVENT_SHEEP_PLAY.Post);
    }
}
