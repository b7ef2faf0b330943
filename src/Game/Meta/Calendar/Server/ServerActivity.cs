namespace Game.Meta;

/// <summary>An activity that the server has scheduled, with its times in server seconds.</summary>
public sealed class ServerActivity(ActiveData times, int type)
{
    public int Id => times.ActiveId;

    public int Type => type;

    public long preTimestamp => times.Start1;

    public long playTimestamp => times.Start2;

    public long cdTimestamp => times.Start3;

    public long endTimestamp => times.EndTime;

    public ActivityState activityState { get; private set; } = ActivityState.CLOSE;

    /// <summary>The seconds left in the current state.</summary>
    public long LeftTime { get; private set; }

    /// <summary>Follows the clock and says whether the state has changed.</summary>
    public bool Update(long now)
    {
        var before = activityState;
        (activityState, LeftTime) = now switch
        {
            _ when now < preTimestamp || now >= endTimestamp => (ActivityState.CLOSE, 0),
            _ when now < playTimestamp => (ActivityState.PRE, playTimestamp - now),
            _ when now < cdTimestamp => (ActivityState.PLAY, cdTimestamp - now),
            _ => (ActivityState.CD, endTimestamp - now),
        };
        return activityState != before;
    }
}
