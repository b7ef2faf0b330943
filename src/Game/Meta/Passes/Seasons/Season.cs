/*
 * Applies the rules of one season to the player's saved PassData. HandleTask draws tasks into
 * taskIds, OnGetTask turns a finished one into score, and the score decides Level, the extra
 * chests and what the Ladder offers. Levels, locks and waiting prizes are not stored but worked
 * out from info and data at each read. Changes to data are followed by save, in places through
 * AddScore or Redraw.
 */
namespace Game.Meta;

/// <summary>A running season: tasks earn score, score reaches the levels, and what lies beyond the last level fills extra chests.</summary>
public sealed class Season(PassInfo info, PassData data, CurrencyObtainPass reason, Action save)
{
    public const TaskModuleEnum Module = TaskModuleEnum.BattlePassTask;

    private const int WeeklyType = 1;
    private const int DailyType = 2;
    private const int DailyTasks = 3;
    private const int WeeklyTasks = 2;
    private const int GiftLevels = 10;

    private static readonly string[] TrackTitles = ["pass_track_free", "pass_track_gold", "pass_track_luxury"];

    public PassInfo Info => info;

    public PassData Data => data;

    /// <summary>
    /// Integer division, capped at the last step: with LvExp 100 and 30 steps, a score of 250 gives
    /// level 2 and 5000 gives level 30. LvExp must not be 0.
    /// </summary>
    public int Level => Math.Min(data.passScore / info.LvExp, info.Steps.Count);

    public long LeftTime => Math.Max(0, data.closeTimestamp - TimeHelper.GetTimeStamp());

    /// <summary>
    /// Takes off the score of all levels and of the chests already taken. With LvExp 100, 30 steps
    /// and 2 chests taken, a score of 3350 leaves 150, enough for another chest if ExtraChest
    /// allows a third.
    /// </summary>
    public int ExtraScore => Math.Max(0, data.passScore - (info.LvExp * (info.Steps.Count + data.extraCount)));

    public bool HasExtra => data.extraCount < info.ExtraChest && ExtraScore >= info.LvExp;

    public IEnumerable<PassTaskTableData> Tasks =>
        data.taskIds.Select(id => TaskSystem.GetInstance().GetTaskTableData(id, Module)).OfType<PassTaskTableData>();

    /// <summary>
    /// The season is passed as an argument because a static lambda can't capture it, which spares a
    /// closure.
    /// </summary>
    public bool HasTask => data.taskIds.Exists(this, static (id, season) => Store.EnableCollectAward(Module, id)
        && TaskSystem.GetInstance().GetTaskTableData(id, Module) is PassTaskTableData task && !season.IsLocked(task));

    public bool HasReward => HasExtra || HasPrizeOn(0) || HasPrizeOn(1) || HasPrizeOn(2);

    public PassLadder Ladder =>
        new(info.Steps, [.. Enumerable.Range(0, info.Steps[0].Prizes.Length).Select(Track)], data.passScore, reason);

    private static AllTaskProxy Store => AllTaskProxy.GetInstance();

    public static bool IsWeekly(PassTaskTableData task) => task.type == WeeklyType;

    public bool IsLocked(PassTaskTableData task) => IsWeekly(task) && !data.isVip1;

    /// <summary>Draws new daily and weekly tasks when theirs are due.</summary>
    public void HandleTask()
    {
        if (TimeProxy.GetInstance().IsDue(data.dayTaskTimestamp, TimeHelper.SecondsPerDay))
        {
            // Counted from the start of the day, not from now, so a late visit doesn't push back
            // the next draw. It is set before Redraw, whose save stores it too.
            data.dayTaskTimestamp = TimeHelper.GetTimeStamp_Zero() + TimeHelper.SecondsPerDay;
            Redraw(DailyType, DailyTasks);
        }

        if (TimeProxy.GetInstance().IsDue(data.weekTaskTimestamp, TimeHelper.SecondsPerWeek))
        {
            data.weekTaskTimestamp = TimeHelper.GetTimeStamp_Zero() + TimeHelper.SecondsPerWeek;
            Redraw(WeeklyType, WeeklyTasks);
        }
    }

    public bool OnGetTask(PassTaskTableData task)
    {
        // NotifyCollectAward comes last, so it is only asked about an unlocked task of this
        // season, and a refusal adds no score.
        if (!data.taskIds.Contains(task.taskID) || IsLocked(task) || !Store.NotifyCollectAward(Module, task.taskID))
        {
            return false;
        }

        AddScore(task.exp);
        SendToBI("battlepass_taskid", task.taskID);
        return true;
    }

    /// <summary>What the next extra chest held; null when none is full.</summary>
    public DropResult? OnGetExtra()
    {
        if (!HasExtra)
        {
            return null;
        }

        // The chest is counted and saved before its content is granted, so a grant that fails
        // can't leave it to be taken again.
        data.extraCount++;
        save();
        return info.Extra.Grant(reason);
    }

    public void AddScore(int score)
    {
        data.passScore += score;
        save();
    }

    /// <summary>Opens the gold track, and with it what a product adds.</summary>
    public void Unlock(bool withLuxury, bool withLevels, int bonusDropID = 0)
    {
        data.isVip1 = true;
        // A later product without luxury doesn't take away a luxury track already owned.
        data.isVip2 |= withLuxury;
        // Called even with 0 points, because its save is what stores the flags above. With LvExp
        // 100 the gift is 1000 points.
        AddScore(withLevels ? GiftLevels * info.LvExp : 0);
        if (bonusDropID > 0)
        {
            UICommonTools.ShowRewards(DropSystem.GetInstance().Drop(bonusDropID, reason));
        }
    }

    public void SendToBI(string parameter, int value) =>
        BIEventHelper.SendEvent("BattlePass", ("battlepass_id", $"{info.Id}"), ("battlepass_have", data.isVip1 ? "1" : "0"),
            (parameter, $"{value}"));

    private bool Owns(int track) => track == 0 || (track == 1 ? data.isVip1 : data.isVip2);

    /// <summary>
    /// Fewer claims than levels means that a reached level is unclaimed: at level 5 with 4 claims,
    /// a prize waits. The first test answers false for a track that this pass lacks.
    /// </summary>
    private bool HasPrizeOn(int track) => track < info.Steps[0].Prizes.Length && Owns(track) && data.claims[track].Count < Level;

    private PassTrack Track(int track) => new(TrackTitles[track], data.claims[track].Contains, level =>
    {
        data.claims[track].Add(level);
        save();
    })
    { IsOwned = Owns(track) };

    private void Redraw(int type, int count)
    {
        // Tasks reads taskIds lazily, so the list is copied before the loop removes from it.
        foreach (var task in Tasks.Where(task => task.type == type).ToList())
        {
            Store.DeactivateTask(Module, task.taskID);
            data.taskIds.Remove(task.taskID);
        }

        // The passes share one task module, so a task that another pass offers is left to it.
        var pool = TaskSystem.GetInstance().data.Of(Module).Cast<PassTaskTableData>()
            .Where(task => task.type == type && !Store.CheckTaskHasBeenActivated(Module, task.taskID))
            .Where(task => task.systemId < 0 || SystemManagement.IsSystemOpen($"{task.systemId}"))
            .ToList();
        // A pool that runs dry ends the draw early, with fewer tasks than count.
        for (var drawn = 0; drawn < count && pool.Count > 0; drawn++)
        {
            var task = Rng.Pick(pool);
            // Takes out the drawn task and the one it excludes, so the two can't come up in the
            // same draw.
            pool.RemoveAll(other => other == task || other.taskID == task.exclusive);
            data.taskIds.Add(task.taskID);
            Store.ActivateTask(Module, task.taskID);
        }

        save();
    }
}
