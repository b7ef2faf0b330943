/// <summary>The manor's membership: every day of it yields a gift, and gifts that were not collected add up.</summary>
public sealed class VipManorProxy : ArchiveStore<VipManorProxy, RTSManorVip>
{
    public VipManorProxy()
    {
        MSG_GLOBAL_BUFF_CHANGED.Listen(SingletonManager.GameScope, OnBuffChanged);
        MSG_MANOR_RESET_VIP_STORAGE.Listen(SingletonManager.GameScope, () => (Data.Day28_VaildDay, Data.Day28_ReceivedDay) = (0, 0));
    }

    public static VipCard Card => new(BaseConfig.Int(ManorConfig.Vip));

    public static bool IsRunning => GlobalBuffProxy.GetInstance().HasBuff(GlobalBuffType.ManorVip);

    private static long Today => TimeHelper.GetDayStamp(TimeHelper.GetTimeStamp());

    private static long LastValidDay =>
        Math.Min(Today, TimeHelper.GetDayStamp(GlobalBuffProxy.GetInstance().GetEndTime(GlobalBuffType.ManorVip)));

    public int GetReceiveTimes() => (int)Math.Max(0, (IsRunning ? LastValidDay : Data.Day28_VaildDay) - Data.Day28_ReceivedDay);

    /// <summary>Grants every open day at once; null when there is none.</summary>
    public DropResult? ReceiveDayReward()
    {
        if (GetReceiveTimes() is not (> 0 and var days))
        {
            return null;
        }

        Data.Day28_ReceivedDay += days;
        BIEventHelper.SendManorVipEvent(BIEventHelper.ManorVipCollected);
        var drops = Enumerable.Repeat(Card.DailyBuff.DailyDropID, days);
        return DropSystemHelper.CreateResultByMergeSimilarItems(DropSystemHelper.DropGroup(drops, CurrencyObtainPass.庄园会员));
    }

    [GameStep(GamePhase.StartUp, 46)]
    private static void ReportMembership() => BIEventHelper.SendManorVipEvent(BIEventHelper.ManorVipAtLogin);

    private void OnBuffChanged(GlobalBuffType type, GlobalBuffStatusType status)
    {
        if (type == GlobalBuffType.ManorVip && status == GlobalBuffStatusType.AfterAdd)
        {
            (Data.Day28_ReceivedDay, Data.Day28_VaildDay, ManorProxy.Period.IsVip) = (Today - 1, Today, true);
        }
        else if (type == GlobalBuffType.ManorVip && status == GlobalBuffStatusType.BeforeRemove)
        {
            Data.Day28_VaildDay = LastValidDay;
        }
    }
}
