namespace Game.Growth;

/// <summary>Counts the daily gifts of one timed buff. Days not claimed add up, and stay claimable after the buff has run out.</summary>
public sealed class VipBuffReceive(IGiftDays days, GlobalBuffType buffType)
{
    private long LastEarnedDay => Math.Min(TimeHelper.Today, TimeHelper.GetDayStamp(GlobalBuffProxy.GetInstance().GetEndTime(buffType)));

    public int GetReceiveTimes()
    {
        // A buff that ran out while the game was closed is still held until the first expiry pass.
        if (GlobalBuffProxy.GetInstance().HasBuff(buffType) && LastEarnedDay is var day && day != days.ValidDay)
        {
            days.ValidDay = day;
        }

        return (int)Math.Max(0, days.ValidDay - days.ReceiveDay);
    }

    /// <summary>Grants every waiting day's gift, merged for showing.</summary>
    public DropResult Receive(int dropID, CurrencyObtainPass pass)
    {
        var times = GetReceiveTimes();
        days.ReceiveDay += times;
        return DropSystemHelper.CreateResultByMergeSimilarItems(DropSystemHelper.DropGroup(Enumerable.Repeat(dropID, times), pass));
    }

    public void OnBuffChanged(GlobalBuffStatusType status)
    {
        if (status == GlobalBuffStatusType.AfterAdd)
        {
            (days.ReceiveDay, days.ValidDay) = (TimeHelper.Today - 1, TimeHelper.Today);
        }
        else
        {
            days.ValidDay = LastEarnedDay;
        }
    }
}
