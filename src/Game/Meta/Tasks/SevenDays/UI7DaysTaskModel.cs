namespace Game.Meta;

/// <summary>When the seven days' activity began, and how long it has left; nothing is left of one that never ends.</summary>
public sealed class UI7DaysTaskModel(long playTimestamp, long leftTime) : UIModel
{
    public long PlayTimestamp { get; } = playTimestamp;

    public long EndTimestamp { get; } = TimeHelper.GetTimeStamp() + leftTime;
}
