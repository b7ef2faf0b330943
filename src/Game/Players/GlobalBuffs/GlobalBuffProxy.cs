namespace Game.Players;

/// <summary>The player's timed privileges, one entry for each type. They run on the clock, also while the game is closed.</summary>
public sealed class GlobalBuffProxy : ArchiveStore<GlobalBuffProxy, RTSGlobalBuff>
{
    /// <summary>A buff with at least so many seconds left counts as endless.</summary>
    public const long InfiniteTime = 864_000_000;

    private const int FramesPerPass = 29;
    private const long Absent = -1;

    private readonly HashSet<GlobalBuffType> _ended = [];
    private int _frame;

    /// <summary>True until the expiry pass after the buff's end.</summary>
    public bool HasBuff(GlobalBuffType type) => Data.BuffDatas.ContainsKey((int)type);

    public bool IsInfinite(GlobalBuffType type) => HasBuff(type) && GetLeftTime(type) >= InfiniteTime;

    public long GetLeftTime(GlobalBuffType type) => Find(type) is { } buff ? EndOf(buff) - TimeHelper.GetTimeStamp() : Absent;

    /// <summary>The days left, a begun one counted whole.</summary>
    public long GetLeftDays(GlobalBuffType type) => (GetLeftTime(type) + TimeHelper.SecondsPerDay - 1) / TimeHelper.SecondsPerDay;

    public long GetEndTime(GlobalBuffType type) => Find(type) is { } buff ? EndOf(buff) : Absent;

    public long GetStartTime(GlobalBuffType type) => Find(type)?.BuffStartTime ?? Absent;

    public long GetDurationTime(GlobalBuffType type) => Find(type)?.BuffVaildTime ?? Absent;

    public string? GetBuffPara1(GlobalBuffType type) => Find(type)?.Parameter1;

    public void AddBuff(int buffTableId)
    {
        if (Rows<GlobalBuffRow>.Find(buffTableId) is not { } row)
        {
            Log.Error($"Table buff_system has no row {buffTableId}; the buff was not granted.");
            return;
        }

        AddBuff(row.Type, row.Seconds, row.Parameter1, row.Parameter2);
    }

    /// <summary>A running buff is extended, and keeps its start and its parameters.</summary>
    public void AddBuff(GlobalBuffType type, long validTime, string? parameter1 = null, string? parameter2 = null)
    {
        // An entry that has run out but awaits its pass would swallow the time since its end.
        if (HasBuff(type) && GetLeftTime(type) < 0)
        {
            RemoveBuff(type);
        }

        if (!Data.BuffDatas.TryGetValue((int)type, out var buff))
        {
            Data.BuffDatas[(int)type] = buff = new RTSGlobalBuffItem
            {
                BuffType = (int)type,
                BuffStartTime = TimeHelper.GetTimeStamp(),
                Parameter1 = parameter1 ?? "",
                Parameter2 = parameter2 ?? "",
            };
        }

        buff.BuffVaildTime += validTime;
        MSG_GLOBAL_BUFF_CHANGED.Post(type, GlobalBuffStatusType.AfterAdd);
    }

    public void RemoveBuff(GlobalBuffType type)
    {
        if (HasBuff(type))
        {
            MSG_GLOBAL_BUFF_CHANGED.Post(type, GlobalBuffStatusType.BeforeRemove);
            Data.BuffDatas.TryRemove((int)type);
        }
    }

    [GameStep(GamePhase.Logic, 2)]
    public void Update()
    {
        if (--_frame > 0)
        {
            return;
        }

        _frame = FramesPerPass;
        _ended.Clear();
        var now = TimeHelper.GetTimeStamp();
        foreach (var (type, buff) in Data.BuffDatas)
        {
            if (now >= EndOf(buff) || WrongClock.HoldsUp(buff.BuffStartTime))
            {
                _ended.Add((GlobalBuffType)type);
            }
        }

        foreach (var type in _ended)
        {
            var buff = Data.BuffDatas[(int)type];
            RemoveBuff(type);

            // What a wrong clock has dated begins now, or its daily gifts would wait for that date.
            if (buff.BuffStartTime > now)
            {
                AddBuff(type, buff.BuffVaildTime, buff.Parameter1, buff.Parameter2);
            }
        }
    }

    public override void ChangeUser() => Unload();

    private static long EndOf(RTSGlobalBuffItem buff) => buff.BuffStartTime + buff.BuffVaildTime;

    private RTSGlobalBuffItem? Find(GlobalBuffType type)
    {
        if (!Data.BuffDatas.TryGetValue((int)type, out var buff))
        {
            DebugLog.Error("error");
        }

        return buff;
    }
}
