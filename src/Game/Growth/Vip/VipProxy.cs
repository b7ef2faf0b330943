namespace Game.Growth;

/// <summary>Counts the daily gifts of the 28-day card. Days not claimed add up, and stay claimable after the card has run out.</summary>
public sealed class VipProxy : ArchiveStore<VipProxy, RTSVip>
{
    private VipBuffReceive? _gifts;

    public VipProxy() => MSG_GLOBAL_BUFF_CHANGED.Listen(SingletonManager.GameScope, OnBuffChanged);

    public static bool IsRunning => GlobalBuffProxy.GetInstance().HasBuff(GlobalBuffType.Vip28Days);

    private VipBuffReceive Gifts => _gifts ??= new(Data, GlobalBuffType.Vip28Days);

    public int GetReceiveTimes() => Gifts.GetReceiveTimes();

    public bool ShowRedDot() => GetReceiveTimes() > 0;

    public DropResult Receive() => Gifts.Receive(VipCard.Of28Days.DailyBuff.DailyDropID, CurrencyObtainPass.会员二十八天);

    public override void OnFinished() => _gifts = null;

    public override void ChangeUser()
    {
        _gifts = null;
        Unload();
    }

    private void OnBuffChanged(GlobalBuffType type, GlobalBuffStatusType status)
    {
        if (type == GlobalBuffType.Vip28Days)
        {
            Gifts.OnBuffChanged(status);
        }
    }
}
