/*
 * Gives activity screens their bundle from the model, a sample to open with, and a number for the
 * run they belong to.
 */
namespace Game.Events.Activities;

/// <summary>The screen of one activity, during its play or before.</summary>
public abstract class ActivityView<TComponents> : UIBaseView<TComponents, UIActivityModel>
    where TComponents : ViewComponents, IViewComponents<TComponents>
{
    protected ActivityBundle Bundle => Model.activityBundle;

    protected abstract string SampleActivity { get; }

    /// <summary>
    /// CD and CLOSE count as over; in other states the run is identified by its cdTimestamp, so a
    /// later run with another timestamp is told apart from this one.
    /// </summary>
    protected override long CurrentRun =>
        Bundle.activityState is ActivityState.CD or ActivityState.CLOSE ? EventRun.Over : Bundle.activityData.cdTimestamp;

    public override UIModel CreateSample() => new UIActivityModel(ActivitySystem.GetInstance().StartNow(SampleActivity));
}
