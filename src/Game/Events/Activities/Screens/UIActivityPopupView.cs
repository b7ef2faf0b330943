namespace Game.Events.Activities;

/// <summary>An activity introduces itself at login.</summary>
public sealed class UIActivityPopupView : ActivityView<UIActivityPopupComponents>
{
    protected override string SampleActivity => ActivityIds.CookieParty;

    protected override void OnLoadedFunction() => Ui.Enter.Clicked.Add(CloseSelf);

    protected override void RefreshLocalizationFunction()
    {
        var info = Bundle.activityInfo;
        (Ui.Panel.TitleKey, Ui.Words.Key) = (info.nameKey, info.textKey);
        Ui.Host.ShowRole(info.Mascot);
        UIHelper.SetImage(Ui.Emblem, info.listBg);
        Ui.TimeLeft.CountDown(() => Bundle.LeftTime, TimeHelper.GeneralTimeFormat_2Parts, "activity_time_left");
    }
}
