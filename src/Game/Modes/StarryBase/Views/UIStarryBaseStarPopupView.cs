namespace Game.Modes.StarryBase;

/// <summary>The end of an occupation: asks before one is given up, and tells of one that was lost or completed.</summary>
public sealed class UIStarryBaseStarPopupView : UIBaseView<UIStarryBaseStarPopupComponents, UIStarryBaseStarPopupModel>
{
    public override UIModel? CreateSample() => StarrySamples.Room(own => new UIStarryBaseStarPopupModel(own) { OnEnd = () => { } });

    protected override void OnLoadedFunction()
    {
        Ui.Cancel.Clicked.Add(CloseSelf);
        Ui.Confirm.Clicked.Add(() =>
        {
            CloseSelf();
            Model.OnEnd?.Invoke();
        });
        Ui.WarReport.Clicked.Add(() =>
        {
            CloseSelf();
            UIManager.GetInstance().Open<UIStarryBaseWarReportView>(Model);
        });
    }

    protected override void OnOpenFunction() => OpenScope.EverySecond(RefreshLocalizationFunction);

    protected override void RefreshLocalizationFunction()
    {
        var entry = Model.playerInfoModel;
        var (title, story) = Model.OnEnd != null ? ("据点弹窗key01", entry.IsTooFresh ? "据点弹窗key03" : "据点弹窗key02")
            : entry.HoldEndTime > 0 ? ("据点弹窗key11", "据点弹窗key12") : ("据点弹窗key16", "据点弹窗key17");
        Ui.Panel.Title.Key = title;
        Ui.Story.Format(story, StarryBaseSystem.ObtainProfitMinTime / TimeHelper.SecondsPerMinute);
        Ui.Planet.Show(entry.Star?.Kind.iconName);
        Ui.Held.Show(entry);
        Ui.Cancel.Active = Model.OnEnd != null;
        Ui.WarReport.Active = Model.OnEnd == null;
    }
}
