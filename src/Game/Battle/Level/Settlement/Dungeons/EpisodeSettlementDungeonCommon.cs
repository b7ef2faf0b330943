/// <summary>The diamond, gold and fork dungeons: back to the choice of a level.</summary>
public sealed class EpisodeSettlementDungeonCommon(IDungeonMode hub) : EpisodeSettlementCommon
{
    protected override void OnEpisodeSuccesss()
    {
        PlayVictory();
        ShowChooser(Settle(isWon: true));
        Scope.After(DeathShowMilliseconds, Done);
    }

    protected override void OnEpisodeFail()
    {
        ShowDefeatTip();
        var offered = Settle(isWon: false);
        ShowDefeatWindow();
        ShowChooser(offered);
        Done();
    }

    private int Settle(bool isWon) =>
        DungeonOutcome.Settle(hub, Level, isWon, hub.GetLevelNumberOfLevelID(Level.levelID), hub.GetMaxLevelNumber(Level.levelType));

    private void ShowChooser(int levelNumber)
    {
        Views.Close(DungeonRunningView);
        hub.ShowChooser(Level.levelType, levelNumber);
    }
}
