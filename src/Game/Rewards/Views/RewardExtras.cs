namespace Game.Rewards;

/// <summary>What features add to the display of granted rewards; each sets its own when it starts.</summary>
public sealed class RewardExtras : SingletonObject<RewardExtras>
{
    /// <summary>The gold that so many minutes of idle income are worth; without it the time is shown.</summary>
    public Func<long, OperationData>? IdleGoldOf { get; set; }
}
