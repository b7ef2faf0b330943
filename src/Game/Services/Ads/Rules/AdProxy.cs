namespace Game.Services;

/// <summary>Counts the videos watched, today for each offer and all together, and knows who need not watch any.</summary>
public sealed partial class AdProxy : ArchiveStore<AdProxy, RTSAdData>
{
    public int AllPlayTimes => Data.TotalPlayTimes;

    private static int Today => TimeProxy.GetInstance().GetPlayedDays();

    /// <summary>The offer's counters, which start over with each played day.</summary>
    public RTSAdItemData GetAdItemStorageData(int adID)
    {
        if (!Data.DataDic.TryGetValue(adID, out var item))
        {
            item = new RTSAdItemData(false, adID, 0, 0);
            Data.DataDic[adID] = item;
        }

        if (item.LastPlayBirthday != 0 && item.LastPlayBirthday != Today)
        {
            (item.LastPlayBirthday, item.TodayPlayTimes) = (0, 0);
        }

        return item;
    }

    public void PlayAdOnceTime(int adID)
    {
        var item = GetAdItemStorageData(adID);
        item.TodayPlayTimes++;
        item.LastPlayBirthday = Today;
        Data.TotalPlayTimes++;
        MSG_AD_PLAYTIMES_CHANGED.Post(adID, Data.TotalPlayTimes);
    }

    public bool ReachUpperLimit_TodayPlayTimes(int adID) => ReachUpperLimit_TodayPlayTimes(adID, out _);

    /// <summary>
    /// Also tells the plays left, as "3/5"; "-" for an offer without a limit. An offer without a row counts as used up.
    /// </summary>
    public bool ReachUpperLimit_TodayPlayTimes(int adID, out string text)
    {
        text = "";
        var played = GetAdItemStorageData(adID).TodayPlayTimes;
        if (AdSystem.GetInstance().GetAdTableData(adID) is not { MaxTimes: var most })
        {
            return true;
        }

        text = most < 0 ? "-" : $"{Math.Max(0, most - played)}/{most}";
        return most >= 0 && played >= most;
    }

    /// <summary>Today's plays and the most there can be; zeros for an offer without a limit.</summary>
    public (int Played, int Most) GetTodayPlayTimes(int adID) =>
        AdSystem.GetInstance().GetAdTableData(adID) is { MaxTimes: >= 0 and var most }
            ? (GetAdItemStorageData(adID).TodayPlayTimes, most)
            : (0, 0);
}
