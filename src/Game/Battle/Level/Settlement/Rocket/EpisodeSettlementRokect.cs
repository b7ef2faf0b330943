/// <summary>The rocket dungeon: the run is booked once the rocket has gone.</summary>
public sealed class EpisodeSettlementRokect(IDungeonMode hub) : EpisodeSettlementGMSkill
{
    protected override bool PausesOnSuccess => true;

    protected override void Finish(bool isWon)
    {
        hub.SettlementResult(Level, isWon);
        base.Finish(isWon);
        if (isWon)
        {
            hub.ShowChooser(Level.levelType, 1);
        }
    }
}
