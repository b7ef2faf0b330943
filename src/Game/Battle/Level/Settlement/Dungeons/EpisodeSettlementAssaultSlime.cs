/// <summary>One fight of an assault: on to the choice of a tag, or to the end of the run.</summary>
public sealed class EpisodeSettlementAssaultSlime(IDungeonMode hub, IAssaultMode run) : EpisodeSettlementCommon
{
    private const int TopLevelRow = 341;

    /// <summary>
    /// The show still ends, since AfterShow counts on a timer that ignores the pause.
    /// </summary>
    protected override bool PausesOnSuccess => true;

    public override void Init(Episode episode)
    {
        base.Init(episode);
        MSG_SPRITE_CREATED.Listen(Scope, AdaptUnit);
    }

    protected override void OnEpisodeSuccesss()
    {
        PlayVictory();
        PlayVictory();
        AfterShow(ShowMilliseconds, OnSuccessedEffectShowDone);
    }

    protected override void OnEpisodeFail()
    {
        ShowDefeatTip();
        Views.Close(DungeonRunningView);
        EndRun(isWon: false);
    }

    /// <summary>
    /// Scales a new unit by the number of the current fight: with two fights completed it passes 3.
    /// </summary>
    private void AdaptUnit(int spriteID, int spriteType) => GameServer.GetInstance().SpriteHelper?.GetSprite(spriteID)?
        .OnPropertiesChangeWithDungeonDifficulty(run.CurrentLevel, run.CompletedProgress + 1);

    private void OnSuccessedEffectShowDone()
    {
        Views.Close(DungeonRunningView);
        // Counted before the check, so that the fight just won can complete the run.
        run.AddCompletedProgress();
        if (run.IsProgressAllCompleted)
        {
            EndRun(isWon: true);
            return;
        }

        // The level stays unfinished until the chooser calls Done.
        run.ShowTagChooser(Done);
    }

    private void EndRun(bool isWon)
    {
        // Settle runs while the arguments are evaluated, so the run is booked before the chooser
        // appears.
        hub.ShowChooser(Level.levelType, DungeonOutcome.Settle(hub, Level, isWon, run.CurrentLevel, BaseConfig.Int(TopLevelRow)));
        Done();
    }
}
