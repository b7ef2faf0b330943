/// <summary>The rocket dungeon: the run is booked once the rocket has gone.</summary>
public sealed class EpisodeSettlementRokect : EpisodeSettlementGMSkill
{
    protected override bool PausesOnSuccess => true;

    protected override void Finish(bool isWon)
    {
        base.Finish(isWon);
        if (isWon)
        {
            DungeonSettlementHelper.SettleAndOffer(Level, DungeonSettlementResult.Successed);
            return;
        }

        DungeonSettlementHelper.SettlementResult(Level, DungeonSettlementResult.Failed, isQuicklyFarm: false);
    }
}
