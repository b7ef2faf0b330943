namespace Game.Services;

/// <summary>Counts the video offers taken each day, so that their limits hold with or without a video service.</summary>
public sealed partial class AdProxy : ArchiveStore<AdProxy, RTSAdData>
{
    public int AllPlayTimes => Data.TotalPlayTimes;

    private static int Today => TimeProxy.GetInstance().GetPlayedDays();

    public void PlayAdOnceTime(int adID)
    {
        Data.DataDic[adID] = new RTSAdItemData(false, adID, Today, PlaysToday(adID) + 1);
        Data.TotalPlayTimes++;
        MSG_AD_PLAYTIMES_CHANGED.Post(adID, Data.TotalPlayTimes);
    }

    /// <summary>An offer without a row counts as used up.</summary>
    public bool ReachUpperLimit_TodayPlayTimes(int adID) =>
        Rows<AdTableData>.Find(adID) is not { } row || (row.MaxTimes >= 0 && PlaysToday(adID) >= row.MaxTimes);

    /// <summary>Also tells the plays left, as "3/5"; "-" for an offer without a limit.</summary>
    public bool ReachUpperLimit_TodayPlayTimes(int adID, out string text)
    {
        text = Rows<AdTableData>.Find(adID) switch
        {
            null => "",
            { MaxTimes: < 0 } => "-",
            var row => $"{Math.Max(0, row.MaxTimes - PlaysToday(adID))}/{row.MaxTimes}",
        };
        return ReachUpperLimit_TodayPlayTimes(adID);
    }

    private int PlaysToday(int adID) =>
        Data.DataDic.TryGetValue(adID, out var item) && item.LastPlayBirthday == Today ? item.TodayPlayTimes : 0;
}
