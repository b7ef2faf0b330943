/*
 * Presents an activity's title, words, host, picture and remaining time, and leads on to
 * UIActivityPlayView with the same bundle.
 */
namespace Game.Events.Activities;

/// <summary>What an activity with a level is about, and the way to its grounds.</summary>
public sealed class UIActivityInfoView : ActivityView<UIActivityInfoComponents>
{
    protected override string SampleActivity => ActivityIds.Parade;

    protected override void OnLoadedFunction() => Ui.Enter.Clicked.Add(() =>
    {
        // The next screen gets a model of its own around the same bundle, so both refer to one
        // activity state.
        UIManager.GetInstance().Open<UIActivityPlayView>(new UIActivityModel(Bundle));
        CloseSelf();
    });

    protected override void RefreshLocalizationFunction()
    {
        var info = Bundle.activityInfo;
        (Ui.Panel.TitleKey, Ui.Words.Key) = (info.nameKey, info.descKey);
        Ui.Ground.Show(info);
        Ui.Host.ShowRole(info.Mascot);
        UIHelper.SetImage(Ui.Picture, info.openBg);
        // The time is passed as a function, so the countdown can read the current value instead of
        // the one at refresh.
        Ui.TimeLeft.CountDown(() => Bundle.LeftTime, TimeHelper.GeneralTimeFormat_2Parts, "activity_time_left");
    }
}
