namespace Game.Battle;

/// <summary>The main line: a first win is cheered, a defeat brings advice, and either way play goes on by itself.</summary>
[Settles(GameConstants.LEVEL_TYPE_MAIN)]
public sealed class EpisodeSettlementMain : EpisodeSettlementCommon
{
    protected override bool IsWatched => Views.IsAtMainViewScene();

    protected override void OnEpisodeSuccesss()
    {
        base.OnEpisodeSuccesss();
        SoundManager.GetInstance().PlayOneshotSound("battle_win", isOnField: true);
        if (LevelReminder.GetInstance().PassCount(Level.levelID) == 1)
        {
            LevelHelper.GetInstance().FirstCleared.Raise();
        }
    }

    protected override void OnEpisodeFail()
    {
        base.OnEpisodeFail();
        SoundManager.GetInstance().PlayOneshotSound("battle_lose", isOnField: true);
        if (IsWatched)
        {
            ShowDefeatWindow();
        }
    }
}
