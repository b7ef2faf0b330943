namespace Game.Modes.Arena;

/// <summary>The levels and the periods of the arena pass.</summary>
public sealed class ArenaPassConfig : ITableCache
{
    private const int PeriodConfig = 443;

    private List<ArenaPassPoint> _levels = [];
    private PassStep[] _steps = [];
    private ArenaPassPoint? _extra;
    private int _topPoints;

    public static List<ArenaPassPoint> Levels => Cached._levels;

    /// <summary>The levels as rungs of a pass.</summary>
    public static PassStep[] Steps => Cached._steps;

    /// <summary>Repeats past the top level.</summary>
    public static ArenaPassPoint Extra => Cached._extra!;

    /// <summary>The points from which the extra rewards begin.</summary>
    public static int ExtraInitExp => Cached._topPoints;

    private static ArenaPassConfig Cached => TableCache.Get<ArenaPassConfig>();

    /// <param name="systemStamp">The midnight before the arena opened for the player.</param>
    /// <param name="now">The moment that the period holds.</param>
    public static ArenaPassInfo GetPass(long systemStamp, long now)
    {
        var length = Math.Max(1, BaseConfig.Int(PeriodConfig));
        var index = (int)Math.Max(0, (now - systemStamp) / TimeHelper.SecondsPerDay) / length;
        return new ArenaPassInfo($"{index}", length * index, length * (index + 1));
    }

    public void CacheConfig()
    {
        _levels = [.. Rows<ArenaPassPoint>.All.Where(row => row.Level > 0)];
        _steps = [.. _levels.Select(level => level.Step)];
        _extra = Rows<ArenaPassPoint>.All.First(row => row.Level < 0);
        _topPoints = _levels.Max(level => level.LvExp);
    }
}
