/*
 * Ends the fights of the level types named in its attribute. Init shows the running view, and
 * either outcome goes through DungeonSettlementHelper.Settle, which books at once and returns an
 * action that shows the result.
 */
namespace Game.Modes.Dungeons;

/// <summary>The diamond, gold and gnome dungeons: back to the choice of a level.</summary>
[Settles(GameConstants.LEVEL_TYPE_DIAMOND, GameConstants.LEVEL_TYPE_GOLDCOIN, GameConstants.LEVEL_TYPE_FORK)]
public sealed class EpisodeSettlementDungeonCommon : EpisodeSettlementCommon
{
    [LevelStrip(GameConstants.LEVEL_TYPE_DIAMOND)]
    [LevelStrip(GameConstants.LEVEL_TYPE_FORK)]
    internal static LevelStrip DescribeWaves(LevelTableData level) =>
        new(level.NumberedName, LevelStrip.BarKind.Time, LevelHelper.GetInstance().WaveOfAll);

    [LevelStrip(GameConstants.LEVEL_TYPE_GOLDCOIN)]
    internal static LevelStrip Describe(LevelTableData level) => new(level.NumberedName, LevelStrip.BarKind.Time);

    public override void Init(Episode episode)
    {
        base.Init(episode);
        ShowRunningView();
    }

    protected override void OnEpisodeSuccesss()
    {
        PlayVictory();
        // Booked before the running view closes; the rewards and the choice of level open only
        // after it has gone.
        var showResult = DungeonSettlementHelper.Settle(Level, DungeonSettlementResult.Successed);
        Views.Close<UIDungeonRunningView>();
        showResult();
        Scope.After(DeathShowMilliseconds, Done);
    }

    protected override void OnEpisodeFail()
    {
        ShowDefeatTip();
        ShowDefeatWindow();
        // A failed run costs no key and pays nothing, so the action only offers the level just
        // played again.
        LeaveDungeon(DungeonSettlementHelper.Settle(Level, DungeonSettlementResult.Failed));
    }
}
