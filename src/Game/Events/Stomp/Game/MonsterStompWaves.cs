/*
 * Turns a level's list of rounds into enemies released over time. The constructor sums the
 * cool-downs into start times, Update moves the clock and opens at most one group a call as a
 * spawn point, and the enemies of the open points go out through Released. A round with WaitClean
 * holds the clock until the field is empty and a warning has run out.
 */
namespace Game.Events.Stomp;

/// <summary>The spawning clock of a level. It stands still before a big wave until the field is clean, and while it is held up.</summary>
public sealed class MonsterStompWaves
{
    private const float WarningSeconds = 3;

    private readonly List<(float TimeSlice, MonsterStompConfig.RoundItem Round)> _groups = [];
    private readonly List<float> _waveEnds = [];
    private readonly List<MonsterStompSpawnPoint> _active = [];
    private int _next;
    private float _elapsed;
    private float _pause;
    private float? _warning;

    public MonsterStompWaves(IEnumerable<MonsterStompConfig.RoundItem> rounds)
    {
        var time = 0f;
        foreach (var round in rounds)
        {
            // Start times add up: cool-downs of 2, 3 and 5 give 2, 5 and 10, and a negative one
            // counts as 0.
            time += Math.Max(0, round.CoolDown);
            _groups.Add((time, round));
            if (round.WaitClean)
            {
                _waveEnds.Add(time);
            }
        }
    }

    public Signal<MonsterStompEnemy> Released { get; } = new();

    public int WaveCount => _waveEnds.Count;

    public int CurrentWaveIndex { get; private set; }

    public bool IsOver => _next == _groups.Count && _active.Count == 0;

    /// <summary>From 0 to 1, with the big waves at even distances.</summary>
    public float Progress
    {
        get
        {
            if (CurrentWaveIndex == WaveCount)
            {
                return WaveCount > 0 ? 1 : (float)_next / Math.Max(1, _groups.Count);
            }

            // With big waves at 10 and 30, an elapsed time of 20 gives (1 + 0.5) / 2 = 0.75. The
            // index rises with the warning, before the clock reaches the wave, so the clamp keeps
            // the share from falling below 0.
            var (from, to) = (CurrentWaveIndex == 0 ? 0 : _waveEnds[CurrentWaveIndex - 1], _waveEnds[CurrentWaveIndex]);
            return (CurrentWaveIndex + (to > from ? Math.Clamp((_elapsed - from) / (to - from), 0, 1) : 1)) / WaveCount;
        }
    }

    public void AppendPauseSpawnTime(float seconds) => _pause += Math.Max(0, seconds);

    public void Update(float seconds, float realSeconds, bool hasEnemies)
    {
        // A pause of 0.2 leaves 0.3 of a step of 0.5. The step has to be taken before _pause is
        // reduced.
        var step = Math.Max(0, seconds - _pause);
        _pause = Math.Max(0, _pause - seconds);
        if (_next < _groups.Count)
        {
            Advance(step, realSeconds, isClean: !hasEnemies && _active.Count == 0);
        }

        foreach (var point in _active)
        {
            if (point.Update(step) is { } enemy)
            {
                Released.Raise(enemy);
            }
        }

        _active.RemoveAll(static point => point.IsEmpty);
    }

    private void Advance(float step, float realSeconds, bool isClean)
    {
        var (start, round) = _groups[_next];
        // A _warning of null stays null when reduced and is not <= 0, so the last branch has to
        // start it before a big wave can open.
        if (start > _elapsed + step)
        {
            _elapsed += step;
        }
        else if (!round.WaitClean || (_warning -= realSeconds) <= 0)
        {
            (_elapsed, _warning) = (start, null);
            _active.Add(new MonsterStompSpawnPoint(round));
            _next++;
        }
        else if (_warning == null && isClean)
        {
            _warning = WarningSeconds;
            CurrentWaveIndex++;
            MSG_MONSTER_STOMP_GAME_BIG_WAVE.Post();
        }
    }
}
