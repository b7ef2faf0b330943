/*
 * Lays out a group's raiders in the constructor and hands them over through Update, at most one a
 * call. The count released so far serves as index, ring and sector, so later raiders tend to start
 * further out and further round. The caller steps Update until IsEmpty.
 */
namespace Game.Events.Stomp;

/// <summary>Lets the raiders of one group in one by one, each in a ring and a sector of its own.</summary>
public sealed class MonsterStompSpawnPoint
{
    private const float Jitter = 0.125f;

    private readonly MonsterStompConfig.RoundItem _round;
    private readonly MonsterStompConfig.MonsterItem[] _monsters;
    private int _released;
    private float _countdown;

    public MonsterStompSpawnPoint(MonsterStompConfig.RoundItem round)
    {
        _round = round;
        _monsters =
        [
            .. round.MonsterIDs.Zip(round.Counts).SelectMany(kind => Enumerable.Repeat(kind.First, kind.Second))
                .Select(Rows<MonsterStompConfig.MonsterItem>.Get),
        ];
        if (round.Shuffle != 0)
        {
            Rng.Source.Shuffle(_monsters);
        }
    }

    public bool IsEmpty => _released == _monsters.Length;

    public static Vector2 Around(float distance, float degrees)
    {
        var (sin, cos) = float.SinCos(float.DegreesToRadians(degrees));
        return new Vector2(-sin, cos) * distance;
    }

    /// <summary>The raider whose time has come, if any.</summary>
    public MonsterStompEnemy? Update(float seconds)
    {
        if (IsEmpty || (_countdown -= seconds) > 0)
        {
            return null;
        }

        // Added rather than set, so time overrun shortens the next gap.
        _countdown += _round.Interval;
        // For the third of 4 raiders and a radius of 2, Slot gives 1.875 to 3.125, so the distance
        // is about 0.94 to 1.56. The clamp holds the first and last inside the circle.
        var distance = Math.Clamp(Slot() * _round.Radius / _monsters.Length, 0, _round.Radius);
        var place = new Vector2(_round.X, _round.Y) + Around(distance, Slot() * (360 / _monsters.Length));
        return new MonsterStompEnemy(_monsters[_released++], place, _round.SpeedScale);
    }

    private float Slot() => Rng.Range(_released - Jitter, _released + 1 + Jitter);
}
