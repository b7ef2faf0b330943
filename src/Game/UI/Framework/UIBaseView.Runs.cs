namespace Game.UI;

// A screen about an event, a season or anything else that ends does not outlive it.
public abstract partial class UIBaseView
{
    private readonly Func<long>? _featureRun;
    private long _shownRun;

    /// <summary>
    /// The present run of what the screen is about; as a rule that of its feature (see <see cref="ShownDuringAttribute"/>). The screen
    /// leaves once that is another than at its opening, and does not open when it is over.
    /// </summary>
    protected virtual long CurrentRun => _featureRun?.Invoke() ?? EventRun.Always;

    /// <summary>Takes the arguments of an opening. If their run is over, <see cref="OnRunEnded"/> takes the opening's place.</summary>
    internal bool TryEnterRun(UIModel? args)
    {
        if (!Accepts(args))
        {
            return true;
        }

        TakeArgs(args);
        if (CurrentRun != EventRun.Over)
        {
            return true;
        }

        OnRunEnded();
        return false;
    }

    /// <summary>Leaves the screen if its run is over. While a run is not known, nothing is.</summary>
    internal void LeaveEndedRun()
    {
        var (shown, current) = (_shownRun, CurrentRun);
        if (shown == current || current == EventRun.Always)
        {
            return;
        }

        _shownRun = current;
        if (shown != EventRun.Always || current == EventRun.Over)
        {
            OnRunEnded();
        }
    }

    /// <summary>Fills the screen and its open pages with what the new day brings, where the player is reading.</summary>
    internal void ShowNewDay()
    {
        var places = Root!.GetAllBelow<ScrollView>().Select(list => (List: list, list.Offset)).ToList();
        RefreshLocalizationFunction();
        places.ForEach(place => place.List.Offset = place.Offset);
        foreach (var page in _attached)
        {
            if (page.IsOpen)
            {
                page.ShowNewDay();
            }
        }
    }

    /// <summary>Runs at the end of the run, and in place of an opening after it. The dialogs of the screen close with it.</summary>
    protected virtual void OnRunEnded()
    {
        if (IsOpen)
        {
            CloseSelf();
        }
        else if (UIPanelOpenType != UIPanelOpenType.PopupQueue)
        {
            UICommonTools.ShowTips("活动结束提示文本");
        }
    }

    /// <summary>Takes back the questions of the screen, and acts once the player has read that the event is over.</summary>
    protected void LeaveAfterNotice(Action leave)
    {
        CloseDialogs();
        UIManager.GetInstance().Open<UICommonPopupTipsView>(
            new UICommonPopupTipsModel("通用key提示", "活动结束提示文本", onAccept: _ => leave()));
    }
}
