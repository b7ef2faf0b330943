/// <summary>Books a dungeon run and picks the level to offer next.</summary>
public static class DungeonOutcome
{
    /// <summary>Settles the run and answers the level above a new best, at most <paramref name="top"/>, or else the one played.</summary>
    public static int Settle(IDungeonMode hub, LevelTableData level, bool isWon, int played, int top)
    {
        var before = hub.GetMaxCompletedLevel(level.levelType);
        hub.SettlementResult(level, isWon);
        var best = hub.GetMaxCompletedLevel(level.levelType);
        return best == before ? played : Math.Min(best + 1, top);
    }
}
