namespace Game.Events.PurchaseEvents;

/// <summary>A purchase event's button on the main screen: a count-down while it runs, then the gift for the final rank.</summary>
public abstract class PurchaseEventEntry : EntranceEntry
{
    protected abstract PurchaseEvent Event { get; }

    protected override bool IsAvailable => Event.IsRunning || Event.Ranking.HasReward;

    protected override bool HasRedpoint => Event.HasCoins || Event.HasCompletedTask;

    protected override long SecondsLeft => Event.SecondsLeft;

    protected override string CountDownKey => "周期活动结束";

    protected override void OnTap() => Event.OpenMainView();

    protected override Action? Award => Event.Ranking.HasReward ? Event.Ranking.ReceiveReward : null;
}
