namespace Game.Replay.Pvp;

/// <summary>How strongly a lead in power counts in a replay, and how much health it stands for.</summary>
public sealed class StandardizedConfig : ITableCache
{
    private const int Row = 455;

    public float CriticalDamage => 2;

    public float Attack { get; private set; } = 0.3f;

    public float Health1 { get; private set; } = 60;

    public void CacheConfig() => (Health1, Attack) = (BaseConfig.Float(Row, 1, Health1), BaseConfig.Float(Row, 3, Attack));
}
