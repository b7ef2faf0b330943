namespace Game.Meta;

/// <summary>A season that runs, with the player's record of it: score reaches levels, and what lies beyond fills extra chests.</summary>
public sealed class PassBundle(SeasonInfo info, SeasonData data, long closeTimestamp, CurrencyObtainPass reason, Action save)
{
    private const int WeeklyType = 1;

    public SeasonInfo PassInfo => info;

    public SeasonData PassData => data;

    /// <summary>The end of this run. It differs from the record's while the clock is wrong.</summary>
    public long CloseTimestamp => closeTimestamp;

    public int Level => Math.Min(data.passScore / info.LvExp, info.PointInfo.Count);

    public bool IsFull => Level == info.PointInfo.Count;

    public long LeftTime => Math.Max(0, closeTimestamp - TimeHelper.GetTimeStamp());

    public int ExtraScore => Math.Max(0, data.passScore - (info.LvExp * (info.PointInfo.Count + data.extraCount)));

    public bool HasExtra => data.extraCount < info.ExtraChest && ExtraScore >= info.LvExp;

    /// <summary>Whether the weekly tasks pay.</summary>
    public bool IsVip => data.Owns(PassPoint.ItemEnum.vip1);

    public bool OwnsAll => data.Owns((PassPoint.ItemEnum)(info.TrackTitles.Length - 1));

    public IEnumerable<PassTaskTableData> Tasks => data.taskIds.Select(TaskOf).OfType<PassTaskTableData>();

    public bool HasTask => data.taskIds.Exists(this, static (id, bundle) =>
        AllTaskProxy.GetInstance().EnableCollectAward(TaskModuleEnum.BattlePassTask, id)
        && TaskOf(id) is { } task && !bundle.IsLocked(task));

    public bool HasReward => HasExtra || FindPrize(info.FirstTrackWithRedpoint) > 0;

    public PassLadder Ladder => new(info.Steps, [.. info.TrackTitles.Select(TrackOf)], data.passScore, reason) { LastTrackFirst = true };

    public static bool IsWeekly(PassTaskTableData task) => task.type == WeeklyType;

    public static PassTaskTableData? TaskOf(int id) =>
        TaskSystem.GetInstance().GetTaskTableData(id, TaskModuleEnum.BattlePassTask) as PassTaskTableData;

    public bool IsLocked(PassTaskTableData task) => IsWeekly(task) && !IsVip;

    /// <summary>The first level on which a prize waits, on this track or a later one; 0 when there is none.</summary>
    public int FindPrize(PassPoint.ItemEnum from = PassPoint.ItemEnum.free)
    {
        for (var level = 1; level <= Level; level++)
        {
            for (var track = (int)from; track < info.TrackTitles.Length; track++)
            {
                if (data.Owns((PassPoint.ItemEnum)track) && !data.IsClaimed((PassPoint.ItemEnum)track, level))
                {
                    return level;
                }
            }
        }

        return 0;
    }

    private PassTrack TrackOf(string titleKey, int index)
    {
        var track = (PassPoint.ItemEnum)index;
        return new PassTrack(titleKey, level => data.IsClaimed(track, level), level =>
        {
            data.MarkClaimed(track, level);
            save();
        })
        { IsOwned = data.Owns(track) };
    }
}
