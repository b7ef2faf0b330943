namespace Game.Modes.Arena;

/// <summary>The levels and the periods of the arena pass.</summary>
public static class ArenaPassConfig
{
    private const int PeriodConfig = 443;

    public static List<ArenaPassPoint> Levels => [.. Rows<ArenaPassPoint>.All.Where(row => row.Level > 0)];

    /// <summary>Repeats past the top level.</summary>
    public static ArenaPassPoint Extra => Rows<ArenaPassPoint>.All.First(row => row.Level < 0);

    /// <summary>The points from which the extra rewards begin.</summary>
    public static int ExtraInitExp => Levels.Max(level => level.LvExp);

    /// <param name="systemStamp">The midnight before the arena opened for the player.</param>
    /// <param name="now">The moment that the period holds.</param>
    public static ArenaPassInfo GetPass(long systemStamp, long now)
    {
        var length = Math.Max(1, BaseConfig.Int(PeriodConfig));
        var index = (int)Math.Max(0, (now - systemStamp) / TimeHelper.SecondsPerDay) / length;
        return new ArenaPassInfo($"{index}", length * index, length * (index + 1));
    }
}
