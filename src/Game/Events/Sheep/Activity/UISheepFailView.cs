/*
 * Offers three ways on after a lost level. The video and the diamonds both end in ResetLevel,
 * which asks for a restart and leaves the progress alone. Exit and Dismiss go through
 * Store.GiveUp, which takes stamina and may lower the completed level. The points show the stretch
 * from the last save point on.
 */
namespace Game.Events.Sheep;

/// <summary>A loss in the scheduled activity: try again for a video or for diamonds, or fall back to the last save point.</summary>
public sealed class UISheepFailView : UIBaseView<UISheepFailComponents, UISheepResultModel>
{
    private const int RetryAdConfig = 365;
    private const int PointCount = 6;
    private const float SavePointScale = 1.3f;

    protected override long CurrentRun => Store.StoredRun;

    private static int Advert => BaseConfig.Int(RetryAdConfig);

    private static SheepLevelSelectProxy Store => SheepLevelSelectProxy.GetInstance();

    private int ContinuePrice => UISheepHelper.RowOf(Model.Level).ContinuePrice;

    public override UIModel CreateSample() => new UISheepResultModel(UISheepHelper.GetCurrentLevel(), isWon: false, new DropResult());

    /// <summary>
    /// Giving up comes before the map is opened, so that the map shows the level the player has
    /// fallen back to.
    /// </summary>
    public override void Dismiss()
    {
        Store.GiveUp();
        CloseSelf();
        Store.ShowMap(isAfterWin: false);
    }

    protected override void OnLoadedFunction()
    {
        Ui.Exit.Clicked.Add(Dismiss);
        Ui.Video.Clicked.Add(() => UIVideoPopupModel.Offer(Advert, Localization.Format("Dravelo复活Ad二次确认Key"), ResetLevel));
        Ui.Diamond.Buys(() =>
        {
            // If the diamonds cannot be spent, the view stays open and the other ways remain.
            if (CoinProxy.GetInstance().TrySpend(GameConstants.CURRENCY_TYPE_DIAMOND, ContinuePrice, SheepLevelSelectProxy.Reason))
            {
                ResetLevel();
            }
        });
    }

    protected override void OnOpenFunction()
    {
        SoundManager.GetInstance().PlayOneshotSound("battle_lose");
        BIEventHelper.SendSheepResult(Model.Level, isSuccessed: false);
    }

    protected override void RefreshLocalizationFunction()
    {
        Ui.Level.Format("Dravelo复活当前关卡", Model.Level);
        var start = UISheepHelper.GetPreSaveLevel(Model.Level);
        // Takes six numbers from the save point on, such as 5 to 10 for a start of 5, and drops
        // those that are no valid level, so the row can be shorter.
        Ui.Points.Show([.. Enumerable.Range(start, PointCount).Where(UISheepHelper.IsValidLevel)], ShowPoint);
        // ShowPoint turns on the line of each point, so the last one, which leads nowhere, has to
        // be switched off after Show.
        Ui.Points[^1].Line.Active = false;
        Ui.Video.Active = !AdProxy.GetInstance().ReachUpperLimit_TodayPlayTimes(Advert);
        Ui.Video.Show(Advert, Localization.Format("Dravelo复活重新挑战Ad"));
        Ui.Diamond.Show(GameConstants.CURRENCY_TYPE_DIAMOND, ContinuePrice);
    }

    private static void ShowPoint(UISheepFailComponents.Point point, int level)
    {
        var (completed, isSavePoint) = (Store.Data.CompletedLevel, UISheepHelper.IsSaveLevel(level));
        // With 4 levels completed, 4 and below are done, 5 is the current one and 6 onwards are
        // locked.
        point.Mark.Show(completed >= level ? "ui-stop-done" : level == completed + 1 ? "ui-stop-now" : "ui-stop-lock");
        point.Mark.SetScale(isSavePoint ? SavePointScale : 1);
        point.Line.Active = true;
        point.Line.Color = Theme.ColorOf(completed >= level ? "text-gold" : "well");
        point.Words.Text = isSavePoint ? Localization.Format("Dravelo复活存档点") : $"{level}";
    }

    private void ResetLevel()
    {
        CloseSelf();
        MSG_SHEEP_LEVEL_RESTART.Post();
    }
}
