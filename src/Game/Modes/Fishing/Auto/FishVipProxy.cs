namespace Game.Modes.Fishing;

/// <summary>The card that allows auto fishing and pays a daily gift.</summary>
public sealed class FishVipProxy : ArchiveStore<FishVipProxy, RTSFishVip>
{
    public const GlobalBuffType Buff = GlobalBuffType.FishAutoDelegate;
    private const int PackageID = 10056010;

    public FishVipProxy() => MSG_GLOBAL_BUFF_CHANGED.Listen(SingletonManager.GameScope, OnBuffChanged);

    public static VipCard Card => new(PackageID);

    public static bool HasBuff => GlobalBuffProxy.GetInstance().HasBuff(Buff);

    public static long SecondsLeft => HasBuff ? GlobalBuffProxy.GetInstance().GetLeftTime(Buff) : 0;

    public static int DailyDropID => UIHelper.ParseInt(Card.DailyBuff.Parameter1);

    public VipBuffReceive Gifts => new(Data.AutoFish, Buff);

    public DropResult Receive()
    {
        BIEventHelper.SendFishVipEvent(trigger: 2);
        return Gifts.Receive(DailyDropID, CurrencyObtainPass.商店);
    }

    private void OnBuffChanged(GlobalBuffType type, GlobalBuffStatusType status)
    {
        if (type != Buff)
        {
            return;
        }

        Gifts.OnBuffChanged(status);
        if (status == GlobalBuffStatusType.BeforeRemove)
        {
            MSG_FISHING_AUTO_PLAY_SWITCH.Post(false);
        }
    }
}
