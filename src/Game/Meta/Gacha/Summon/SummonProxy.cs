/*
 * Reads and writes the saved summon state of each prop type, making a record when it is first
 * asked for. SummonSystem adds its summons here, works out the new level and writes it back
 * through SetSummonLevelAndTimes, which tells the listeners. Video records are read through
 * GetSummonAdPlayTimes, which clears an ended day first.
 */
namespace Game.Meta;

/// <summary>For each prop type: the summon level, the lifetime count and the record of video summons.</summary>
public sealed class SummonProxy : ArchiveStore<SummonProxy, RTSSummonData>
{
    private static int Today => TimeProxy.GetInstance().GetPlayedDays();

    public int GetSummonTotleTimes(int propType)
    {
        if (!Data.SummonTotalTimesDic.TryGetValue(propType, out var times))
        {
            Data.SummonTotalTimesDic[propType] = times;
        }

        return times;
    }

    public (int Level, int Times) GetSummonLevelAndTimes(int propType)
    {
        var record = LevelRecord(propType);
        return (record.SummonLevel, record.SummonTimes);
    }

    public void AddSummonTimes(int propType, int times)
    {
        // Both counts grow together, but an upgrade takes its cost from this one only. The level
        // can lag behind until CheckSummonUpgrade runs.
        LevelRecord(propType).SummonTimes += times;
        Data.SummonTotalTimesDic[propType] = GetSummonTotleTimes(propType) + times;
    }

    public void SetSummonLevelAndTimes(int propType, int level, int times)
    {
        var record = LevelRecord(propType);
        (record.SummonLevel, record.SummonTimes) = (level, times);
        // Posted even when level and count are unchanged.
        MSG_SUMMON_LEVEL.Post(propType, level, times);
    }

    /// <summary>A new played day ends both the daily count and the cool-down.</summary>
    public RTSSummonWatchAdItemData GetSummonAdPlayTimes(int propType)
    {
        if (!Data.SummonWatchAdDataDic.TryGetValue(propType, out var record))
        {
            Data.SummonWatchAdDataDic[propType] = record = new RTSSummonWatchAdItemData { SummonType = propType };
        }

        // The total is kept, because the size of the video summon grows with it.
        if (record.TodayBirthday != Today && record.WatchAdTimes_today > 0)
        {
            (record.TodayBirthday, record.LastWatchAdTimeStamp, record.WatchAdTimes_today) = (0, 0, 0);
        }

        return record;
    }

    public void AddSummonAdPlayTimes(int propType, int times)
    {
        // Fetched before the day is stamped: otherwise 2 videos of yesterday and 1 of today would
        // count as 3.
        var record = GetSummonAdPlayTimes(propType);
        record.TodayBirthday = Today;
        record.LastWatchAdTimeStamp = TimeHelper.GetTimeStamp();
        record.WatchAdTimes_today += times;
        record.WatchAdTimes_total += times;
    }

    private RTSSummonItemData LevelRecord(int propType)
    {
        if (!Data.SummonDataDic.TryGetValue(propType, out var record))
        {
            Data.SummonDataDic[propType] = record = new RTSSummonItemData { SummonType = propType, SummonLevel = 1 };
        }

        return record;
    }
}
