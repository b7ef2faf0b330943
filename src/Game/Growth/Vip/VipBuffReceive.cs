namespace Game.Growth;

/// <summary>Counts the daily gifts of one timed buff. Days not claimed add up, and stay claimable after the buff has run out.</summary>
public sealed class VipBuffReceive(IVipProxyData days, GlobalBuffType buffType)
{
    private long LastEarnedDay => Math.Min(TimeHelper.Today, TimeHelper.GetDayStamp(GlobalBuffProxy.GetInstance().GetEndTime(buffType)));

    public int GetReceiveTimes()
    {
        // A buff that ran out while the game was closed is still held until the first expiry pass.
        if (GlobalBuffProxy.GetInstance().HasBuff(buffType) && LastEarnedDay is var day && day != days.Day28_VaildDay)
        {
            days.Day28_VaildDay = day;
        }

        return (int)Math.Max(0, days.Day28_VaildDay - days.Day28_ReceivedDay);
    }

    public void UpdateReceivedDay(int times) => days.Day28_ReceivedDay += times;

    /// <summary>Grants every waiting day's gift, merged for showing.</summary>
    public DropResult Receive(int dropID, CurrencyObtainPass pass)
    {
        var times = GetReceiveTimes();
        UpdateReceivedDay(times);
        return DropSystemHelper.CreateResultByMergeSimilarItems(DropSystemHelper.DropGroup(Enumerable.Repeat(dropID, times), pass));
    }

    public void OnBuffChanged(GlobalBuffStatusType status)
    {
        if (status == GlobalBuffStatusType.AfterAdd)
        {
            InitVip();
        }
        else
        {
            days.Day28_VaildDay = LastEarnedDay;
        }
    }

    // Today's gift comes at once. What waits has been paid for, so it stays.
    private void InitVip()
    {
        var today = TimeHelper.Today;
        var startDay = TimeHelper.GetDayStamp(GlobalBuffProxy.GetInstance().GetStartTime(buffType));
        var newDays = today - Math.Max(days.Day28_VaildDay, startDay - 1);
        var waiting = Math.Max(0, days.Day28_VaildDay - days.Day28_ReceivedDay) + newDays;
        (days.Day28_ReceivedDay, days.Day28_VaildDay) = (today - Math.Max(1, waiting), today);
    }
}
