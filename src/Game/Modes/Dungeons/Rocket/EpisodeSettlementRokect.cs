/*
 * Settles a rocket dungeon: a win is booked by DungeonSettlementHelper.Settle, whose action the
 * base class runs after the flight, and a loss is recorded as failed once the base has dealt with
 * it.
 */
namespace Game.Modes.Dungeons;

/// <summary>The rocket dungeon: its boxes are paid at lift-off and shown once the rocket has gone.</summary>
[Settles(GameConstants.LEVEL_TYPE_ROKECT)]
public sealed class EpisodeSettlementRokect : RocketSettlement
{
    protected override bool PausesOnSuccess => true;

    [LevelStrip(GameConstants.LEVEL_TYPE_ROKECT)]
    internal static LevelStrip Describe(LevelTableData level) =>
        new(level.Name, LevelStrip.BarKind.Damage, StageIcon: "icon-chest");

    public override void Release()
    {
        base.Release();
        // Clears the collected awards so they do not carry over into another run.
        RocketInstanceAwardCalculate.GetInstance().Reset();
    }

    protected override Action BookWin() => DungeonSettlementHelper.Settle(Level, DungeonSettlementResult.Successed);

    protected override void OnEpisodeFail()
    {
        base.OnEpisodeFail();
        DungeonSettlementHelper.SettlementResult(Level, DungeonSettlementResult.Failed, isQuicklyFarm: false);
    }
}
