namespace Game.Events.Stomp;

/// <content>The spawning clock. It stands still before a big wave until the field is clean, and while it is held up.</content>
public sealed partial class MonsterStompServiceLogic
{
    private const float WarningSeconds = 3;

    private readonly List<MonsterStompSpawnConfig> _spawnList = [];
    private readonly List<float> _spawnWavesElapsed = [];
    private readonly HashSet<MonsterStompComponentSpawnPoint> _activeSpawnPoints = [];
    private float _elapsedTime;
    private float _pauseSpawnTime;
    private float _spawnTimeDelta;
    private int _spawnIndex;

    /// <summary>The seconds from each big wave to the next.</summary>
    public IReadOnlyList<float> SpawnWavesElapsed => _spawnWavesElapsed;

    /// <summary>The big waves that have come.</summary>
    public int CurrentWaveIndex { get; private set; }

    /// <summary>The seconds on the spawning clock since the last big wave.</summary>
    public float CurrentWaveProcess { get; private set; }

    public float SpawnTimeDelta => Gaming ? _spawnTimeDelta : 0;

    /// <summary>Nobody is on the field or about to enter it.</summary>
    public bool Clean => _enemies.Count == 0 && _activeSpawnPoints.Count == 0;

    private bool IsOver => _spawnIndex == _spawnList.Count && Clean;

    public void RegisterSpawnPoint(MonsterStompComponentSpawnPoint point) => _activeSpawnPoints.Add(point);

    public void UnregisterSpawnPoint(MonsterStompComponentSpawnPoint point) => _activeSpawnPoints.Remove(point);

    public void AppendPauseSpawnTime(float time) => _pauseSpawnTime += Math.Max(0, time);

    private void PlanWaves(int[] rounds)
    {
        var (offset, lastWave) = (0f, 0f);
        foreach (var id in rounds)
        {
            if (Rows<MonsterStompConfig.RoundItem>.Find(id) is not { } round)
            {
                DebugLog.Error($" >>>> 关卡ID[{LevelID}] 波次[{id}] 不存在");
                continue;
            }

            var group = new MonsterStompSpawnConfig(round, offset);
            _spawnList.Add(group);
            offset = group.TimeSlice;
            if (group.WaitClean)
            {
                _spawnWavesElapsed.Add(offset - lastWave);
                lastWave = offset;
            }
        }
    }

    /// <summary>Moves the clock on, or starts the group whose time has come; true for a big wave, which comes after a warning.</summary>
    private bool AdvanceWaves()
    {
        _spawnTimeDelta = Math.Max(0, TimeDelta - _pauseSpawnTime);
        _pauseSpawnTime = Math.Max(0, _pauseSpawnTime - TimeDelta);
        if (_spawnIndex == _spawnList.Count)
        {
            return false;
        }

        var group = _spawnList[_spawnIndex];
        if (group.TimeSlice > _elapsedTime + _spawnTimeDelta)
        {
            _elapsedTime += _spawnTimeDelta;
            CurrentWaveProcess += _spawnTimeDelta;
        }
        else if (!group.WaitClean)
        {
            StartGroup();
        }
        else if (Clean)
        {
            (CurrentWaveIndex, CurrentWaveProcess) = (CurrentWaveIndex + 1, 0);
            MSG_MONSTER_STOMP_GAME_BIG_WAVE.Post();
            return true;
        }

        return false;
    }

    private void StartGroup() => Pool.ProvideComponent<MonsterStompComponentSpawnPoint>()!.SetConfig(_spawnList[_spawnIndex++]).Run();
}
