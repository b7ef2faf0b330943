using Game.Debug;
using static Game.Config.GameConstants;

namespace Economy;

/// <summary>Plays the real game frame by frame, as someone who looks in every few seconds.</summary>
public sealed class Playthrough(HeadlessHost host, Diary diary)
{
    public const int VisitsPerDay = 3;

    private const double SecondsBetweenLooks = 5;
    private const int VisitMinutes = 10;
    private const int MinutesAway = 24 * 60 / VisitsPerDay - VisitMinutes;

    /// <summary>After a defeat the boss is called again once the power has grown by this factor.</summary>
    private const float RetryAt = 1.15f;

    private const int FirstLevelID = 10101;

    private static readonly int[] FirstHourLines = [1, 2, 3, 5, 10, 15, 20, 30, 45, 60];

    private OperationData _retryPower;

    private static LevelHelper Level => LevelHelper.GetInstance();

    private static OperationData Power => Player.GetInstance().GetCurrentFCV();

    /// <summary>A first hour, then three short visits a day with the idle rewards of the time between.</summary>
    public bool Play(int days)
    {
        foreach (var minute in FirstHourLines)
        {
            PlayUntil(minute * 60);
            diary.WriteLine($"{minute} min");
        }

        diary.NoteVisit();
        for (var visit = 1; visit < days * VisitsPerDay && diary.Passed < Balance.MainLevels; visit++)
        {
            StayAway();
            PlayUntil(diary.Seconds + VisitMinutes * 60);
            diary.NoteVisit();
            if (visit % VisitsPerDay == VisitsPerDay - 1)
            {
                diary.EndDay();
            }
        }

        Console.WriteLine(string.Join('\n', diary.Promises()));
        return diary.Promises().All(promise => promise.IsKept);
    }

    /// <summary>Plays up to a level, with time away as in a week's run, and then saves a picture every second.</summary>
    public void Film(int level, int seconds, string folder)
    {
        // This player never touches the screen, and the power-saving screen would be all there is to see.
        InputDetector.GetInstance().Stop();
        while (diary.Passed < level - 1)
        {
            PlayUntil(diary.Seconds + SecondsBetweenLooks);
            if (diary.Seconds >= FirstHourLines[^1] * 60 && diary.Seconds % (VisitMinutes * 60) == 0)
            {
                StayAway();
            }
        }

        var picture = 0;
        PlayUntil(diary.Seconds + seconds, () => Photo.Take().Save(Path.Combine(folder, $"{level}-{++picture:000}.png")));
    }

    public void PlayUntil(double seconds, Action? everySecond = null)
    {
        using var playing = new Scope();
        MSG_LEVEL_JUDGE.Listen(playing, OnAreaJudged);
        MSG_EPISODE_JUDGE.Listen(playing, OnLevelJudged);
        while (diary.Seconds < seconds)
        {
            host.Advance(1);
            everySecond?.Invoke();
            if (++diary.Seconds % SecondsBetweenLooks == 0)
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
        host.Clock.Advance(TimeSpan.FromMinutes(MinutesAway));
        host.Step();
        OnHookSystem.GetInstance().CalculateOnHookAward();
        OnHookSystem.GetInstance().CollectAllOnHookAward(default, _ => { });
        Shopper.TakeBlessings();
        Collector.TakePrizesOfModes(diary.Passed);
        diary.RestartIncome();
    }

    private void Look()
    {
        if (FastForward.BuyGrowth() > 0)
        {
            diary.NotePurchase();
        }

        Collector.UseRewards();
        Shopper.UseRewards();
        diary.NoteTeam(SystemsManager.Current.Partner.all.Count(member => member.possess), RoleProxy.GetInstance().GetAllOwnedRoleCount());
        UIManagerExtension.CloseAllViewsWithoutDefaultMainViews();
        if (Level.CurrentEpisodeMode == LEVEL_MODEL_LOOP && Level.AreaData?.type != AreaTypeEnum.Boss && Power >= _retryPower)
        {
            MoveOn();
        }
    }

    private void OnAreaJudged(int levelID, int judge, int reason)
    {
        if (judge == LEVEL_ARE_JUDGE_FAIL)
        {
            diary.NoteDefeat(levelID - FirstLevelID + 1, timedOut: reason == LEVEL_ARE_JUDGE_FAIL_REASON_TIMEOUT);
            _retryPower = Power * (OperationData)RetryAt;
        }
    }

    private void OnLevelJudged(int levelID, int judge)
    {
        if (judge == LEVEL_ARE_JUDGE_SUCCESS)
        {
            diary.NoteWin(levelID - FirstLevelID + 1);
        }
    }
}
