/// <summary>The constellation tower: a result window, then back to the tower.</summary>
public sealed class EpisodeSettlementConstellationTower(IConstellationMode tower) : EpisodeSettlementCommon
{
    private const int VictoryMilliseconds = 1000;

    protected override bool PausesOnSuccess => true;

    protected override bool PausesOnFail => true;

    protected override void OnEpisodeSuccesss()
    {
        PlayVictory();
        // This timer ignores the pause that PausesOnSuccess has set, so the window still comes.
        AfterShow(VictoryMilliseconds, OnSuccessedEffectShowDone);
        // Reported at once, while the level change and the drop wait for the show to end.
        Report(isWon: true);
    }

    protected override void OnEpisodeFail()
    {
        ShowDefeatTip();
        // Null stands for no drop after a defeat.
        tower.ShowResult(null, OnWinClose);
        Report(isWon: false);
    }

    private void OnSuccessedEffectShowDone()
    {
        tower.ChangeCurrentLevelId(Level.levelID);
        tower.ShowResult(DropSystem.GetInstance().Drop(tower.GetDropId(Level.levelID), CurrencyObtainPass.星座爬塔), OnWinClose);
    }

    /// <summary>
    /// Both outcomes end here. Until the result window calls this, the level stays paused and
    /// unfinished; Done lifts the pause.
    /// </summary>
    private void OnWinClose()
    {
        Views.Close("UIConstellationTowerRunningView");
        Views.Open(BigMapView);
        Views.Open("UIConstellationTowerMainView");
        Done();
    }

    private void Report(bool isWon) => BIEventHelper.SendEvent(
        "Cchallenge",
        ("ChallengeType", $"{tower.SelectedType}"),
        ("ChallengeLevel", $"{Level.levelID}"),
        ("RoleNum", $"{tower.RoleCount}"),
        ("RoleAdd", tower.CurrentIncreased.ToString()),
        ("Result", isWon ? "1" : "2"));
}
