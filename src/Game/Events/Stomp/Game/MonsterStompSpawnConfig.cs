namespace Game.Events.Stomp;

/// <summary>A group of raiders, and when on the spawning clock it comes. A big wave waits until the field is clean.</summary>
public sealed class MonsterStompSpawnConfig
{
    /// <param name="round">The group's row.</param>
    /// <param name="offset">The start of the group before it.</param>
    public MonsterStompSpawnConfig(MonsterStompConfig.RoundItem round, float offset)
    {
        TimeSlice = offset + Math.Max(0, round.CoolDown);
        WaitClean = round.CoolDown < 0;
        Position = new Vector2(round.X, round.Y);
        (Radius, Interval, SpeedScale) = (round.Radius, round.Interval, round.SpeedScale);
        int[] enemies = [.. round.MonsterIDs.Zip(round.Counts).SelectMany(kind => Enumerable.Repeat(kind.First, kind.Second))];
        if (round.Shuffle != 0)
        {
            Rng.Source.Shuffle(enemies);
        }

        EnemyList = enemies;
    }

    public float TimeSlice { get; }

    public bool WaitClean { get; }

    public Vector2 Position { get; }

    public float Radius { get; }

    public float Interval { get; }

    public float SpeedScale { get; }

    public IReadOnlyList<int> EnemyList { get; }
}
