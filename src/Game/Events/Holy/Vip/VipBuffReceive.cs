/// <summary>Counts the daily gifts of one timed buff. Days not claimed add up, and stay claimable after the buff has run out.</summary>
public sealed class VipBuffReceive(RTSVipReceive rts, GlobalBuffType buffType)
{
    private static long Today => TimeHelper.GetDayStamp(TimeHelper.GetTimeStamp());

    private long EndDay => TimeHelper.GetDayStamp(GlobalBuffProxy.GetInstance().GetEndTime(buffType));

    public int GetReceiveTimes()
    {
        // A buff that ran out while the game was closed is still held until the first expiry pass.
        if (GlobalBuffProxy.GetInstance().HasBuff(buffType) && Math.Min(Today, EndDay) is var day && day != rts.ValidDay)
        {
            rts.ValidDay = day;
        }

        return (int)Math.Max(0, rts.ValidDay - rts.ReceiveDay);
    }

    /// <summary>Grants every waiting day's gift, merged for showing.</summary>
    public DropResult Receive(int dropID, CurrencyObtainPass pass)
    {
        var times = GetReceiveTimes();
        rts.ReceiveDay += times;
        return DropSystemHelper.CreateResultByMergeSimilarItems(DropSystemHelper.DropGroup(Enumerable.Repeat(dropID, times), pass));
    }

    public void OnBuffChanged(GlobalBuffStatusType status)
    {
        if (status == GlobalBuffStatusType.AfterAdd)
        {
            (rts.ReceiveDay, rts.ValidDay) = (Today - 1, Today);
        }
        else
        {
            rts.ValidDay = EndDay;
        }
    }
}
