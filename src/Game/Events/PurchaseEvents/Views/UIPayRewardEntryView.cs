using Game.Events.Stomp;

namespace Game.Events.PurchaseEvents;

/// <summary>The way from the main screen to the spending rewards of the monster stomp.</summary>
public sealed class UIPayRewardEntryView : EntranceEntry
{
    protected override bool IsAvailable => PayStatisticsSubManager.IsOffered && Event.IsRunning;

    protected override bool HasRedpoint => Event.Spending.OnShowRed();

    protected override long SecondsLeft => Event.SecondsLeft;

    protected override string CountDownKey => "周期活动结束";

    private static PurchaseEvent Event => MonsterStompEvent.Current;
}
