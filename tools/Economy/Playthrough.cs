using Game.Debug;
using static Game.Config.GameConstants;

namespace Economy;

/// <summary>Plays the real game frame by frame, as someone who looks in every few seconds.</summary>
public sealed class Playthrough(HeadlessHost host, Diary diary)
{
    public const int VisitsPerDay = 3;

    private const double SecondsBetweenLooks = 5;
    private const double FirstMinutes = 10;
    private const int VisitMinutes = 10;
    private const int MinutesAway = 24 * 60 / VisitsPerDay - VisitMinutes;

    /// <summary>After a defeat the boss is called again once the power has grown by this factor.</summary>
    private const float RetryAt = 1.15f;

    private static readonly int[] FirstHourLines = [1, 2, 3, 5, 10, 15, 20, 30, 45, 60];

    private readonly SprintSaver _sprints = new();
    private readonly ArenaClimber _arena = new(host);
    private OperationData _retryPower;
    private int _seconds;
    private double _lastPurchase;
    private double _longestWait;
    private double _partnerAt = double.PositiveInfinity;
    private double _secondHeroAt = double.PositiveInfinity;

    /// <summary>Raised while the player is away, with the streets passed so far.</summary>
    public event Action<int>? Left;

    private static LevelHelper Level => LevelHelper.GetInstance();

    private static OperationData Power => Player.GetInstance().GetCurrentFCV();

    /// <summary>A first hour, then three short visits a day with the idle rewards of the time between.</summary>
    public bool Play(int days)
    {
        foreach (var minute in FirstHourLines)
        {
            PlayUntil(minute);
            diary.WriteLine($"{minute} min");
        }

        for (var visit = 1; visit < days * VisitsPerDay; visit++)
        {
            StayAway();
            PlayUntil(diary.Minutes + VisitMinutes);
        }

        diary.EndVisit();
        Left?.Invoke(diary.Passed);
        return diary.Close(diary.Passed < Balance.MainLevels ? Promises() : Promises().Append(_sprints.Promise));
    }

    /// <summary>What someone who buys whatever can be had is owed besides.</summary>
    public IEnumerable<Promise> Promises() =>
    [
        new("longest wait for an upgrade in the first ten minutes, s", _longestWait * 60, 0, 25),
        new("a partner after, min", _partnerAt, 0, 2),
        new("a second hero after, min", _secondHeroAt, 0, 15),
        .. diary.Promises(),
    ];

    /// <summary>Plays up to a level, with time away as in a week's run, and then saves a picture every second.</summary>
    public void Film(int level, int seconds, string folder)
    {
        // This player never touches the screen, and the power-saving screen would be all there is to see.
        InputDetector.GetInstance().Stop();
        while (diary.Passed < level - 1)
        {
            PlayUntil(diary.Minutes + VisitMinutes);
            if (diary.Minutes >= FirstHourLines[^1])
            {
                StayAway();
            }
        }

        var picture = 0;
        PlayUntil(diary.Minutes + seconds / 60.0, () => Photo.Take().Save(Path.Combine(folder, $"{level}-{++picture:000}.png")));
    }

    public void PlayUntil(double minutes, Action? everySecond = null)
    {
        using var playing = new Scope();
        MSG_LEVEL_JUDGE.Listen(playing, OnAreaJudged);
        while (diary.Minutes < minutes)
        {
            host.Advance(1);
            everySecond?.Invoke();
            if (++_seconds % SecondsBetweenLooks == 0)
            {
                Look();
            }
        }
    }

    private static void MoveOn()
    {
        var levelID = Level.CurrentEpisodeIDOfMainType;
        if (LevelCatalogue.Lands.IsMaxLevelID(levelID, out var land) && Level.LevelReminder.PassCount(levelID) > 0)
        {
            MSG_LEVEL_LAUNCH_NEW_CHAPTER.Post(LevelCatalogue.Lands.GetNextMainLandID(land));
        }
        else
        {
            MSG_LEVEL_LAUNCH_CHALLENGE.Post();
        }
    }

    private void StayAway()
    {
        diary.EndVisit();
        Left?.Invoke(diary.Passed);
        host.Clock.Advance(TimeSpan.FromMinutes(MinutesAway));
        host.Step();
        diary.BeginVisit();

        // Whoever comes back tries the boss once more.
        _retryPower = OperationData.Zero;
        OnHookSystem.GetInstance().CalculateOnHookAward();
        OnHookSystem.GetInstance().CollectAllOnHookAward(default, _ => { });
        Shopper.TakeBlessings();
        Collector.TakePrizesOfModes(diary.Passed);
        FightInArena();
    }

    private void FightInArena()
    {
        var zone = _arena.Zone;
        _arena.SpendTickets();
        if (_arena.Zone != zone)
        {
            diary.Note($"ArenaZone{_arena.Zone}");
        }
    }

    private void Look()
    {
        if (FastForward.BuyGrowth() > 0)
        {
            _longestWait = _lastPurchase < FirstMinutes ? Math.Max(_longestWait, diary.Minutes - _lastPurchase) : _longestWait;
            _lastPurchase = diary.Minutes;
        }

        Collector.UseRewards();
        _sprints.Note();
        Shopper.UseRewards();
        NoteTeam();
        UIManagerExtension.CloseAllViewsWithoutDefaultMainViews();
        if (Level.CurrentEpisodeMode == LEVEL_MODEL_LOOP && Level.AreaData?.type != AreaTypeEnum.Boss && Power >= _retryPower)
        {
            MoveOn();
        }
    }

    private void NoteTeam()
    {
        if (SystemsManager.Current.Partner.all.Any(member => member.possess))
        {
            _partnerAt = Math.Min(_partnerAt, diary.Minutes);
        }

        if (RoleProxy.GetInstance().GetAllOwnedRoleCount() > 1)
        {
            _secondHeroAt = Math.Min(_secondHeroAt, diary.Minutes);
        }
    }

    private void OnAreaJudged(int levelID, int judge, int reason)
    {
        if (judge == LEVEL_ARE_JUDGE_FAIL)
        {
            _retryPower = Power * (OperationData)RetryAt;
        }
    }
}
