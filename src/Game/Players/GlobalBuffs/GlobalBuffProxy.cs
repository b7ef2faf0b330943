namespace Game.Players;

/// <summary>
/// The player's timed privileges, one entry for each type. They run on the clock, also while the game is closed. An entry that has ended is
/// kept: if it was a clock far ahead that has ended it, the privilege goes on once the clock is right.
/// </summary>
public sealed class GlobalBuffProxy : ArchiveStore<GlobalBuffProxy, RTSGlobalBuff>
{
    /// <summary>A buff with at least so many seconds left counts as endless.</summary>
    public const long InfiniteTime = 864_000_000;

    private const int FramesPerPass = 29;
    private const long Absent = -1;

    private readonly HashSet<GlobalBuffType> _turning = [];
    private int _frame;

    /// <summary>True until the expiry pass after the buff's end.</summary>
    public bool HasBuff(GlobalBuffType type) => Data.BuffDatas.TryGetValue((int)type, out var buff) && !buff.HasEnded;

    public bool IsInfinite(GlobalBuffType type) => HasBuff(type) && GetLeftTime(type) >= InfiniteTime;

    /// <summary>No more than all of its time, also while the clock is behind its start.</summary>
    public long GetLeftTime(GlobalBuffType type) =>
        Find(type) is { } buff ? Math.Min(buff.BuffVaildTime, EndOf(buff) - TimeHelper.GetTimeStamp()) : Absent;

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
        // An entry that has run out would swallow the time since its end.
        if (!HasBuff(type) || GetLeftTime(type) < 0)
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
        }

        Data.BuffDatas.TryRemove((int)type);
    }

    [GameStep(GamePhase.Logic, 2)]
    public void Update()
    {
        if (--_frame > 0)
        {
            return;
        }

        _frame = FramesPerPass;
        _turning.Clear();
        var now = TimeHelper.GetTimeStamp();
        foreach (var (type, buff) in Data.BuffDatas)
        {
            if (IsOn(buff, now) == buff.HasEnded || IsMisdated(buff))
            {
                _turning.Add((GlobalBuffType)type);
            }
        }

        foreach (var type in _turning)
        {
            Turn(type, Data.BuffDatas[(int)type]);
        }
    }

    public override void ChangeUser() => Unload();

    private static long EndOf(RTSGlobalBuffItem buff) => buff.BuffStartTime + buff.BuffVaildTime;

    private static bool IsOn(RTSGlobalBuffItem buff, long now) => now < EndOf(buff) && (now >= buff.BuffStartTime || !buff.HasEnded);

    // A clock that is behind for a single start must not date anew what it finds in its future. One that goes on is right.
    private static bool IsMisdated(RTSGlobalBuffItem buff) =>
        WrongClock.HasMade(buff.BuffStartTime) && TimeProxy.GetInstance().HasGoneOn;

    private void Turn(GlobalBuffType type, RTSGlobalBuffItem buff)
    {
        if (IsMisdated(buff))
        {
            // It begins now, or its daily gifts would wait for that date.
            RemoveBuff(type);
            if (!buff.HasEnded)
            {
                AddBuff(type, buff.BuffVaildTime, buff.Parameter1, buff.Parameter2);
            }
        }
        else if (buff.HasEnded)
        {
            buff.HasEnded = false;
            MSG_GLOBAL_BUFF_CHANGED.Post(type, GlobalBuffStatusType.AfterReturn);
        }
        else
        {
            MSG_GLOBAL_BUFF_CHANGED.Post(type, GlobalBuffStatusType.BeforeRemove);
            buff.HasEnded = true;
        }
    }

    private RTSGlobalBuffItem? Find(GlobalBuffType type)
    {
        if (HasBuff(type))
        {
            return Data.BuffDatas[(int)type];
        }

        DebugLog.Error("error");
        return null;
    }
}
