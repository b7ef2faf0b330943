namespace Game.Meta;

/// <summary>The pity counters and pull counts of the card projects, and the monthly card.</summary>
public sealed class GachaRoleCardProxy : ArchiveStore<GachaRoleCardProxy, RTSGachaRoleCardData>
{
    public const int PackageID = 10053036;

    // Hearing the buff covers every way in which the card is bought or handed over.
    public GachaRoleCardProxy() => MSG_GLOBAL_BUFF_CHANGED.Listen(SingletonManager.GameScope, (type, status) =>
    {
        if (type == GlobalBuffType.GachaRoleCardVip && status == GlobalBuffStatusType.AfterAdd)
        {
            BoughtVip();
        }
    });

    public VipCard Card { get; } = new(PackageID);

    public int VipMaxReceivedTimes => (int)Card.DailyBuff.PeriodValidity;

    private int DaysSincePurchase => TimeHelper.Today - TimeHelper.GetDayStamp(Data.BoughtTimeStamp);

    /// <summary>The pulls up to and including the one that is sure to hit.</summary>
    public int GetRemainFloorsNumber(int projectID) => Data.ProjectID2RemainFloorsNumberDic.TryGetValue(projectID, out var left)
        ? left
        : Rows<GachaRoleCardTableData>.Get(projectID).floorsNumber;

    /// <summary>Gives a project its counter when it first runs.</summary>
    public void OnProjectActive(int projectID, int floorsNumber)
    {
        if (!Data.ProjectID2RemainFloorsNumberDic.ContainsKey(projectID))
        {
            ResetRemainFloorsNumber(projectID, floorsNumber);
        }
    }

    public void ResetRemainFloorsNumber(int projectID, int floorsNumber) =>
        Data.ProjectID2RemainFloorsNumberDic[projectID] = floorsNumber;

    public void MinusRemainFloorsNumber(int projectID, int number) =>
        Data.ProjectID2RemainFloorsNumberDic[projectID] = Math.Max(0, GetRemainFloorsNumber(projectID) - number);

    public int GetGachaTimes(int projectID) => Data.ProjectID2GachaTimes.GetValueOrDefault(projectID);

    public void AddGachaTimes(int projectID, int times) => Data.ProjectID2GachaTimes[projectID] = GetGachaTimes(projectID) + times;

    public bool EnableReceiveVipGift_daily() =>
        Data.BoughtTimeStamp > 0 && TimeProxy.GetInstance().IsDue(TimeHelper.GetDayStamp(Data.LastReceivedTimeStamp))
        && Data.ReceivedTimes < VipMaxReceivedTimes && DaysSincePurchase < VipMaxReceivedTimes;

    /// <summary>Null when today's gift has been taken or the card has run out.</summary>
    public DropResult? ReceiveVipGift_daily()
    {
        if (!EnableReceiveVipGift_daily())
        {
            return null;
        }

        Data.LastReceivedTimeStamp = TimeHelper.GetTimeStamp();
        Data.ReceivedTimes++;
        return DropSystem.GetInstance().Drop(Card.DailyBuff.DailyDropID, CurrencyObtainPass.抽角色卡);
    }

    public int VipRemainingDays() => Math.Clamp(VipMaxReceivedTimes - DaysSincePurchase - 1, 0, VipMaxReceivedTimes);

    private void BoughtVip()
    {
        (Data.BoughtTimeStamp, Data.LastReceivedTimeStamp, Data.ReceivedTimes) = (TimeHelper.GetTimeStamp(), 0, 0);
        BIEventHelper.SendGachaPass(CoinProxy.GetInstance().GetNumber(GachaRoleCardSystem.SummonCurrencyType));
    }
}
