/*
 * Brings a spawn rule or a civilian point into the one form that Spawn and its subclasses read,
 * and from which their Reset restores counts and lists.
 */
namespace SpawnRuntime;

/// <summary>What one source of births sends and how fast. Times are milliseconds.</summary>
public sealed record SpawnData(
    bool IgnoreCount,
    int Count,
    long MINIntervalMillisecondTime,
    long MAXIntervalMillisecondTime,
    IReadOnlyList<int> Derivants,
    int WaveCount,
    long WaveDurationMillisecondTime,
    SpawnWay Way)
{
    public static SpawnData CreateWithSpawnRule(SpawnRule rule) => new(
        IgnoreCount: false,
        rule.spawnCount,
        rule.spawnTimeMinMillisecondTime,
        rule.spawnTimeMaxMillisecondTime,
        rule.monsterIds,
        rule.waveCount,
        rule.waveDuration,
        rule.spawnType == SpawnRule.SpawnType.Sequence ? SpawnWay.Sequence : SpawnWay.Random);

    /// <summary>
    /// The first birth takes the count from 0 to -1, so the base class, which switches a source off
    /// at exactly 0, keeps this one running.
    /// </summary>
    public static SpawnData CreateWithSpawnPointComp(CivilianSpawn point) => new(
        IgnoreCount: true,
        Count: 0,
        point.minIntervalMillisecondTime,
        point.maxIntervalMillisecondTime,
        point.civilianArray,
        WaveCount: 1,
        WaveDurationMillisecondTime: 0,
        SpawnWay.Random);
}
