namespace Game.Modes.Manor;

/// <summary>The manor's membership: every day of it yields a gift, and gifts that were not collected add up.</summary>
public sealed class VipManorProxy : ArchiveStore<VipManorProxy, RTSManorVip>
{
    public VipManorProxy()
    {
        MSG_GLOBAL_BUFF_CHANGED.Listen(SingletonManager.GameScope, OnBuffChanged);
        MSG_MANOR_RESET_VIP_STORAGE.Listen(SingletonManager.GameScope, ResetStorage);
    }

    public static VipCard Card => new(BaseConfig.Int(ManorConfig.Vip));

    public static bool IsRunning => GlobalBuffProxy.GetInstance().HasBuff(GlobalBuffType.ManorVip);

    private VipBuffReceive Gifts => new(Data, GlobalBuffType.ManorVip);

    public int GetReceiveTimes() => Gifts.GetReceiveTimes();

    public bool ShowRedDot() => GetReceiveTimes() > 0;

    /// <summary>Grants every open day at once; null when there is none.</summary>
    public DropResult? ReceiveDayReward()
    {
        if (GetReceiveTimes() == 0)
        {
            return null;
        }

        BIEventHelper.SendManorVipEvent(BIEventHelper.ManorVipCollected);
        return Gifts.Receive(Card.DailyBuff.DailyDropID, CurrencyObtainPass.庄园会员);
    }

    // The membership ends with the period, and so would one that is handed over after it.
    [SoldDuring(Acquisition.ShopPackage)]
    private static long Run(PaymentProductInfo product) =>
        product.GameProductID == Card.Package.id ? ManorSystem.Run() : EventRun.Always;

    [GameStep(GamePhase.StartUp, 46, 4)]
    private static void ReportMembership() => BIEventHelper.SendManorVipEvent(BIEventHelper.ManorVipAtLogin);

    private void ResetStorage() => (Data.Day28_VaildDay, Data.Day28_ReceivedDay) = (0, 0);

    private void OnBuffChanged(GlobalBuffType type, GlobalBuffStatusType status)
    {
        if (type != GlobalBuffType.ManorVip)
        {
            return;
        }

        Gifts.OnBuffChanged(status);
        if (status == GlobalBuffStatusType.AfterAdd)
        {
            ManorProxy.CurrentStorageHelper.IsVip = true;
        }
    }
}
