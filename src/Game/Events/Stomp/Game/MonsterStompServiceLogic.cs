namespace Game.Events.Stomp;

/// <summary>The rules of one stomp game, with a clock of its own that pauses and slows down. They draw nothing.</summary>
public sealed class MonsterStompServiceLogic
{
    private const float IntroSeconds = 1;
    private const float CountdownSeconds = 0.25f;
    private const float FinishSeconds = 1.2f;
    private const float RescueSeconds = 2.7f;
    private const float FuseSeconds = 0.22f;
    private const float SlowestScale = 0.125f;
    private const float SlowScale = 0.25f;
    private const int RescuePriceConfig = 410;

    private readonly List<MonsterStompEnemy> _enemies = [];
    private readonly List<(float Due, Action Act)> _pending = [];
    private (float Start, float Seconds) _slowMotion;
    private float _gameTime;
    private float _realTime;
    private float _statusSince;
    private bool _hasWon;

    public MonsterStompServiceLogic(MonsterStompConfig.LevelItem level, MonsterStompConfig.HomeItem home)
    {
        LevelID = level.ID;
        Setting = Rows<MonsterStompConfig.SettingItem>.Get(level.Setting);
        Waves = new MonsterStompWaves(level.Rounds.Select(Rows<MonsterStompConfig.RoundItem>.Get));
        (Player, Shelter) = (new MonsterStompPlayer(this), new MonsterStompShelter(this, home));
        Waves.Released.Add(enemy =>
        {
            _enemies.Add(enemy);
            Cued.Raise((StompCue.Entered, enemy.Position));
        });
    }

    public enum GameStatus
    {
        Blank = 0,
        EnterGame = 1,
        Gaming = 2,
        TransferToFinish = 3,
        Finish = 4,
        Rescuing = 5,
    }

    public Signal<(StompCue Cue, Vector2 Place)> Cued { get; } = new();

    public int LevelID { get; }

    public MonsterStompConfig.SettingItem Setting { get; }

    public MonsterStompWaves Waves { get; }

    public MonsterStompPlayer Player { get; }

    public MonsterStompShelter Shelter { get; }

    public IReadOnlyList<MonsterStompEnemy> Enemies => _enemies;

    public GameStatus Status { get; private set; }

    public bool Pause { get; set; }

    /// <summary>The raiders toppled since one last got in.</summary>
    public int Combo { get; private set; }

    /// <summary>The rescues bought with blue diamonds; each makes the next dearer.</summary>
    public int RescueCount { get; set; }

    public int RescuePrice => BaseConfig.Int(RescuePriceConfig, 1) + (BaseConfig.Int(RescuePriceConfig, 2) * RescueCount);

    /// <summary>What the win has paid.</summary>
    public DropResult Reward { get; private set; } = new();

    public bool Gaming => Status == GameStatus.Gaming && !Pause;

    public bool Win => Status == GameStatus.Finish && _hasWon;

    public bool Lose => Status == GameStatus.Finish && !_hasWon;

    public float TimeScale => _realTime - _slowMotion.Start is >= 0 and var passed && passed < _slowMotion.Seconds
        ? float.Lerp(SlowestScale, SlowScale, passed / _slowMotion.Seconds)
        : 1;

    private bool HasEnemies => _enemies.Exists(static enemy => enemy.CanBeHit);

    public void Update(float realSeconds)
    {
        if (Pause)
        {
            return;
        }

        var seconds = realSeconds * TimeScale;
        (_realTime, _gameTime) = (_realTime + realSeconds, _gameTime + seconds);
        UpdateStatus();
        if (Gaming)
        {
            Player.Update(seconds);
            Shelter.Update(seconds);
            Waves.Update(seconds, realSeconds, HasEnemies);
        }

        RunPending();
        MoveEnemies(seconds);
    }

    public void Rescue()
    {
        if (!Lose)
        {
            return;
        }

        Shelter.Repare(Setting.RevivalPoint);
        Waves.AppendPauseSpawnTime(Setting.RevivalPauseSpawn);
        _enemies.ForEach(enemy => enemy.BeDizziness(Setting.RevivalDizziness));
        SetStatus(GameStatus.Rescuing);
        SlowDown(seconds: 1.8f, wait: 0.25f);
        Blast(() => Within(Vector2.Zero, Vector2.Zero, Setting.RevivalRadius).ForEach(enemy => enemy.BeRepel(Setting.RevivalRadius)));
    }

    public void After(float seconds, Action act) => _pending.Add((_gameTime + seconds, act));

    public void SlowDown(float seconds, float wait) => _slowMotion = (_realTime + wait, seconds);

    public void Blast(Action effect)
    {
        Cued.Raise((StompCue.Blast, Vector2.Zero));
        After(FuseSeconds, effect);
    }

    /// <summary>Hits every raider within a radius of a box.</summary>
    public void Hit(Vector2 centre, Vector2 box, float radius, int damage)
    {
        foreach (var enemy in Within(centre, box, radius))
        {
            enemy.BeHit(centre, damage);
            Combo += enemy.CanBeHit ? 0 : 1;
            Cued.Raise((enemy.CanBeHit ? StompCue.Hurt : StompCue.Toppled, enemy.Position));
        }
    }

    /// <summary>The raider closest to the shelter, if one is in range.</summary>
    public MonsterStompEnemy? Nearest(float range)
    {
        MonsterStompEnemy? nearest = null;
        foreach (var enemy in _enemies)
        {
            if (enemy.CanBeHit && enemy.Position.Length() < (nearest?.Position.Length() ?? range + MonsterStompEnemy.BodyRadius))
            {
                nearest = enemy;
            }
        }

        return nearest;
    }

    private List<MonsterStompEnemy> Within(Vector2 centre, Vector2 box, float radius) => _enemies.FindAll(enemy => enemy.CanBeHit
        && Vector2.Max(Vector2.Abs(enemy.Position - centre) - (box / 2), Vector2.Zero).Length() <= radius + MonsterStompEnemy.BodyRadius);

    private void UpdateStatus()
    {
        var waited = _realTime - _statusSince;
        switch (Status)
        {
            case GameStatus.Blank when waited >= IntroSeconds:
                SetStatus(GameStatus.EnterGame);
                break;
            case GameStatus.EnterGame when waited >= CountdownSeconds:
            case GameStatus.Rescuing when waited >= RescueSeconds:
                SetStatus(GameStatus.Gaming);
                break;
            case GameStatus.Gaming when Shelter.Hp == 0 || (Waves.IsOver && !HasEnemies):
                Finish(hasWon: Shelter.Hp > 0);
                break;
            case GameStatus.TransferToFinish when waited >= FinishSeconds:
                SetStatus(GameStatus.Finish);
                break;
        }
    }

    private void Finish(bool hasWon)
    {
        _hasWon = hasWon;
        Reward = hasWon ? MonsterStompEvent.Current.Levels.ToNextLevel() : Reward;
        SlowDown(FinishSeconds, wait: 0);
        SetStatus(GameStatus.TransferToFinish);
    }

    private void SetStatus(GameStatus status)
    {
        (Status, _statusSince) = (status, _realTime);
        MSG_MONSTER_STOMP_GAME_STATUS_CHANGED.Post();
    }

    private void RunPending()
    {
        for (var i = _pending.Count - 1; i >= 0; i--)
        {
            if (_pending[i] is var (due, act) && due <= _gameTime)
            {
                _pending.RemoveAt(i);
                act();
            }
        }
    }

    private void MoveEnemies(float seconds)
    {
        foreach (var enemy in _enemies)
        {
            enemy.Update(seconds, Gaming);
            if (enemy.HasArrived)
            {
                Combo = 0;
                Shelter.Miss();
                Cued.Raise((StompCue.GotIn, enemy.Position));
            }
        }

        _enemies.RemoveAll(static enemy => enemy.IsGone);
    }
}
