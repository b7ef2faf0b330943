/*
 * Adds the annihilation speed scale and sets up the cache when the level begins, and takes both
 * back in Release. A win waits one second, then marks the running view's model as won and posts
 * the finish message without calling Done. A defeat is done at once.
 */
namespace Game.Battle;

/// <summary>The farewell romp between two lands. It cannot be hurried, and what follows it belongs to the running view.</summary>
[Settles(GameConstants.LEVEL_TYPE_ANNIHILATION)]
public sealed class EpisodeSettlementAnnihilation : EpisodeSettlementCommon
{
    private const int VictoryMilliseconds = 1000;

    protected override bool PausesOnSuccess => true;

    public override void Init(Episode episode)
    {
        base.Init(episode);
        DoubleSpeedCombatSystem.GetInstance().AddAnnihilationScale();
        AnnihilationCache.GetInstance().InitializeGame(episode.CurLevelID);
        ShowRunningView();
    }

    public override void Release()
    {
        base.Release();
        DoubleSpeedCombatSystem.GetInstance().RemoveAnnihilationScale();
        AnnihilationCache.GetInstance().ReleaseGame();
    }

    protected override void OnEpisodeSuccesss()
    {
        PlayVictory();
        // The fight stays paused after this, since only Done lifts the pause.
        AfterShow(VictoryMilliseconds, LetThePlayerGoOn);
    }

    protected override void OnEpisodeFail()
    {
        ShowDefeatTip();
        Done();
    }
}
