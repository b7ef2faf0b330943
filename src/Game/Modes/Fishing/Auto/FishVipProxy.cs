/// <summary>The card that allows auto fishing. Its daily gifts add up, and can still be collected after it has run out.</summary>
public sealed class FishVipProxy : ArchiveStore<FishVipProxy, RTSFishVip>
{
    public const GlobalBuffType Buff = GlobalBuffType.FishAutoDelegate;
    private const int PackageID = 10056010;

    public FishVipProxy() => MSG_GLOBAL_BUFF_CHANGED.Listen(SingletonManager.GameScope, OnBuffChanged);

    public static VipCard Card => new(PackageID);

    public static bool HasBuff => GlobalBuffProxy.GetInstance().HasBuff(Buff);

    public static int DailyDropID => UIHelper.ParseInt(Card.DailyBuff.Parameter1);

    private static long Today => TimeHelper.GetDayStamp(TimeHelper.GetTimeStamp());

    private static long EndDay => TimeHelper.GetDayStamp(GlobalBuffProxy.GetInstance().GetEndTime(Buff));

    public int GetReceiveTimes() => (int)Math.Max(0, (HasBuff ? Math.Min(Today, EndDay) : Data.Day28_VaildDay2) - Data.Day28_ReceivedDay2);

    public DropResult Receive()
    {
        var times = GetReceiveTimes();
        Data.Day28_ReceivedDay2 += times;
        BIEventHelper.SendFishVipEvent(isClaim: true);
        return DropSystemHelper.CreateResultByMergeSimilarItems(
            DropSystemHelper.DropGroup(Enumerable.Repeat(DailyDropID, times), CurrencyObtainPass.商店));
    }

    private void OnBuffChanged(GlobalBuffType type, GlobalBuffStatusType status)
    {
        if (type == Buff && status == GlobalBuffStatusType.AfterAdd)
        {
            (Data.Day28_ReceivedDay2, Data.Day28_VaildDay2) = (Today - 1, Today);
        }
        else if (type == Buff)
        {
            Data.Day28_VaildDay2 = EndDay;
            MSG_FISHING_AUTO_PLAY_SWITCH.Post(false);
        }
    }
}
