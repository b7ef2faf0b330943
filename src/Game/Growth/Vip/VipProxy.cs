/// <summary>Counts the daily gifts of the 28-day card. Days not claimed add up, and stay claimable after the card has run out.</summary>
public sealed class VipProxy : ArchiveStore<VipProxy, RTSVip>
{
    public VipProxy() => MSG_GLOBAL_BUFF_CHANGED.Listen(SingletonManager.GameScope, OnBuffChanged);

    public static bool IsRunning => GlobalBuffProxy.GetInstance().HasBuff(GlobalBuffType.Vip28Days);

    private static long Today => TimeHelper.GetDayStamp(TimeHelper.GetTimeStamp());

    private static long EndDay => TimeHelper.GetDayStamp(GlobalBuffProxy.GetInstance().GetEndTime(GlobalBuffType.Vip28Days));

    public int GetReceiveTimes()
    {
        // A card that ran out while the game was closed is still held until the first expiry pass.
        if (IsRunning && Math.Min(Today, EndDay) is var day && day != Data.Day28_VaildDay)
        {
            Data.Day28_VaildDay = day;
        }

        return (int)Math.Max(0, Data.Day28_VaildDay - Data.Day28_ReceivedDay);
    }

    public bool ShowRedDot() => GetReceiveTimes() > 0;

    public void UpdateReceivedDay(int times) => Data.Day28_ReceivedDay += times;

    public override void ChangeUser() => Unload();

    private void OnBuffChanged(GlobalBuffType type, GlobalBuffStatusType status)
    {
        if (type != GlobalBuffType.Vip28Days)
        {
            return;
        }

        if (status == GlobalBuffStatusType.AfterAdd)
        {
            (Data.Day28_ReceivedDay, Data.Day28_VaildDay) = (Today - 1, Today);
        }
        else
        {
            Data.Day28_VaildDay = EndDay;
        }
    }
}
