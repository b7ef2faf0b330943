namespace Game.Events.Activities;

/// <summary>The screen of one activity; it closes when the activity's play ends.</summary>
public abstract class ActivityView<TComponents> : UIBaseView<TComponents, UIActivityModel>
    where TComponents : ViewComponents, IViewComponents<TComponents>
{
    protected ActivityBundle Bundle => Model.activityBundle;

    protected abstract string SampleActivity { get; }

    public override UIModel CreateSample() => new UIActivityModel(ActivitySystem.GetInstance().StartNow(SampleActivity));

    protected sealed override void OnOpenFunction()
    {
        MSG_ACTIVITY_CHANGE_STATE.Listen(OpenScope, (periodId, state) =>
        {
            if (periodId == Bundle.PeriodId && state == ActivityState.CD)
            {
                CloseSelf();
            }
        });
        OnActivityOpen();
    }

    protected virtual void OnActivityOpen()
    {
    }
}
