namespace Game.UI;

// A screen about an event, a season or anything else that ends does not outlive it.
public abstract partial class UIBaseView
{
    private long _shownRun;

    /// <summary>
    /// The present run of what the screen is about, with the number that its products are <c>[SoldDuring]</c>. The screen leaves once that
    /// is another than at its opening, and at once when it is over already.
    /// </summary>
    protected virtual long CurrentRun => EventRun.Always;

    internal void BeginRun()
    {
        _shownRun = CurrentRun;
        if (_shownRun == EventRun.Over)
        {
            OnRunEnded();
        }
    }

    /// <summary>Leaves the screen if its run is over; one that was not known yet is the one to come.</summary>
    internal void LeaveEndedRun()
    {
        var (shown, current) = (_shownRun, CurrentRun);
        _shownRun = current;
        if (shown != current && shown != EventRun.Always)
        {
            OnRunEnded();
        }
    }

    /// <summary>Runs at the end of the run, or at an opening after it. The dialogs of the screen close with it.</summary>
    protected virtual void OnRunEnded() => UIManager.GetInstance().CloseOutlived(this);

    /// <summary>Takes back the questions of the screen, and acts once the player has read that the event is over.</summary>
    protected void LeaveAfterNotice(Action leave)
    {
        CloseDialogs();
        UIManager.GetInstance().Open<UICommonPopupTipsView>(
            new UICommonPopupTipsModel("通用key提示", "活动结束提示文本", onAccept: _ => leave()));
    }
}
