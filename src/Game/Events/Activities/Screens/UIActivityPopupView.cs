/*
 * Shows an activity's introduction with its title, text, picture and remaining time; its button
 * closes the pop-up and does not open the activity.
 */
namespace Game.Events.Activities;

/// <summary>An activity introduces itself at login, with a picture of its own.</summary>
public sealed class UIActivityPopupView : ActivityView<UIActivityPopupComponents>
{
    protected override string SampleActivity => ActivityIds.CookieParty;

    protected override void OnLoadedFunction() => Ui.Enter.Clicked.Add(CloseSelf);

    protected override void RefreshLocalizationFunction()
    {
        var info = Bundle.activityInfo;
        (Ui.Panel.TitleKey, Ui.Words.Key) = (info.nameKey, info.textKey);
        // The picture is chosen by the activity's tipPrefab, and the words above come from
        // textKey, not from the descKey used in the list.
        Ui.Container.Show(info.tipPrefab);
        Ui.TimeLeft.CountDown(() => Bundle.LeftTime, TimeHelper.GeneralTimeFormat_3Parts, "activity_time_left");
    }
}
