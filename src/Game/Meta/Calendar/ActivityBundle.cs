/*
 * Joins an activity's settings with the data of one run. StateAt works out the phase for a given
 * time and stores nothing, while IsOpen and LeftTime rely on the state that was last set.
 */
namespace Game.Meta;

/// <summary>What screens and features are handed for an activity.</summary>
public sealed class ActivityBundle(ActivityInfo info, ActivityData data)
{
    public ActivityInfo activityInfo { get; } = info;

    public ActivityData activityData { get; } = data;

    /// <summary>The state that was last announced.</summary>
    public ActivityState activityState { get; set; }

    public string PeriodId => activityData.periodId;

    public bool IsOpen => activityState is ActivityState.PLAY or ActivityState.Permanent;

    /// <summary>The seconds left in the current state.</summary>
    public long LeftTime => Math.Max(0, -TimeHelper.GetTimeStamp() + activityState switch
    {
        ActivityState.PRE => activityData.playTimestamp,
        ActivityState.PLAY => activityData.cdTimestamp,
        ActivityState.CD => activityData.endTimestamp,
        _ => 0,
    });

    /// <summary>
    /// The latest limit is tested first, so each case needs only its lower bound. With limits at
    /// 100, 200, 300 and 400, time 299 is PLAY and 300 is CD. Permanent activities ignore the
    /// timestamps.
    /// </summary>
    public ActivityState StateAt(long time) => activityData switch
    {
        _ when activityInfo.IsPermanent => ActivityState.Permanent,
        var run when time >= run.endTimestamp => ActivityState.CLOSE,
        var run when time >= run.cdTimestamp => ActivityState.CD,
        var run when time >= run.playTimestamp => ActivityState.PLAY,
        var run when time >= run.beginTimestamp => ActivityState.PRE,
        _ => ActivityState.WAIT,
    };
}
