/// <summary>The diamond, gold and gnome dungeons: back to the choice of a level.</summary>
public sealed class EpisodeSettlementDungeonCommon : EpisodeSettlementCommon
{
    public override void Init(Episode episode)
    {
        base.Init(episode);
        ShowRunningView();
    }

    protected override void OnEpisodeSuccesss()
    {
        PlayVictory();
        // Only whole seconds of the death show count: 2.7 s gives 2000 + 1500 = 3500 ms.
        Scope.After(DeathShowMilliseconds + ShowMilliseconds, () => Finish(DungeonSettlementResult.Successed));
    }

    protected override void OnEpisodeFail()
    {
        ShowDefeatTip();
        ShowDefeatWindow();
        // A defeat is settled at once, without waiting for its window to close.
        Finish(DungeonSettlementResult.Failed);
    }

    private void Finish(DungeonSettlementResult result)
    {
        Views.Close<UIDungeonRunningView>();
        // Settled before Done, which lets the next Update hand the level over.
        DungeonSettlementHelper.SettleAndOffer(Level, result);
        Done();
    }
}
