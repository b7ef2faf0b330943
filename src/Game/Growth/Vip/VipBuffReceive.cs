namespace Game.Growth;

/// <summary>Counts the daily gifts of one timed buff. Days not claimed add up, and stay claimable after the buff has run out.</summary>
public sealed class VipBuffReceive(IVipProxyData days, GlobalBuffType buffType)
{
    private long LastEarnedDay => Math.Min(TimeHelper.Today, TimeHelper.GetDayStamp(GlobalBuffProxy.GetInstance().GetEndTime(buffType)));

    private long StartDay => TimeHelper.GetDayStamp(GlobalBuffProxy.GetInstance().GetStartTime(buffType));

    public int GetReceiveTimes()
    {
        if (GlobalBuffProxy.GetInstance().HasBuff(buffType))
        {
            CountRunningDays();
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
            CountRunningDays();
        }
    }

    private void CountRunningDays()
    {
        // A buff that ran out while the game was closed is still held until the first expiry pass.
        if (days.Day28_VaildDay != LastEarnedDay)
        {
            days.Day28_VaildDay = LastEarnedDay;
        }

        // The days may be lost while the buff is kept; it owes none from before its start.
        if (days.Day28_ReceivedDay == 0)
        {
            days.Day28_ReceivedDay = StartDay - 1;
        }
    }

    // Today's gift comes at once. What waits has been paid for, so it stays.
    private void InitVip()
    {
        var today = TimeHelper.Today;
        var newDays = today - Math.Max(days.Day28_VaildDay, StartDay - 1);
        var waiting = Math.Max(0, days.Day28_VaildDay - days.Day28_ReceivedDay) + newDays;
        (days.Day28_ReceivedDay, days.Day28_VaildDay) = (today - Math.Max(1, waiting), today);
    }
}
