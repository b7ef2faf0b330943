namespace Game.Battle;

/// <summary>The waves of an area. Times are milliseconds.</summary>
public sealed class SpawnRule : FieldRecord
{
    public enum SpawnType
    {
        Random = 0,
        Sequence = 1,
    }

    public int waveCount { get; set; } = 1;

    /// <summary>The pause before each wave.</summary>
    public long waveDuration { get; set; }

    public long spawnTimeMinMillisecondTime { get; set; }

    public long spawnTimeMaxMillisecondTime { get; set; }

    public SpawnType spawnType { get; set; }

    /// <summary>Births per wave; the area can only be cleared when there are at least as many <see cref="monsterIds"/>.</summary>
    public int spawnCount { get; set; }

    public IReadOnlyList<int> monsterIds { get; set; } = [];

    /// <summary>Makes the ids consecutive, from the first one on.</summary>
    public void FillMonsterIds() => monsterIds = [.. monsterIds.Select((_, i) => monsterIds[0] + i)];
}
