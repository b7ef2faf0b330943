namespace Game.Battle;

/// <summary>A spawn point that keeps sending townsfolk.</summary>
public sealed class CivilianSpawn : SpawnPointComp
{
    public long minIntervalMillisecondTime { get; set; }

    public long maxIntervalMillisecondTime { get; set; }

    public IReadOnlyList<int> civilianArray { get; set; } = [];
}
