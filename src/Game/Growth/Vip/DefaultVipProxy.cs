/*
 * Joins a shop_vip row, a timed buff and the owner's saved day stamps into one card. The gift
 * count and payment are left to VipBuffReceive, which also gets the changes of this card's buff.
 * Listening starts in the constructor, so the card must exist before its buff changes.
 */
namespace Game.Growth;

/// <summary>A card of table "shop_vip", whose days are saved by its owner.</summary>
public sealed class DefaultVipProxy : IVipProxy
{
    private readonly int _vipId;
    private readonly Func<IVipProxyData> _data;

    public DefaultVipProxy(int vipId, GlobalBuffType buffType, Func<IVipProxyData> data)
    {
        (_vipId, this.buffType, _data) = (vipId, buffType, data);
        MSG_GLOBAL_BUFF_CHANGED.Listen(SingletonManager.GameScope, OnBuffChanged);
    }

    public GlobalBuffType buffType { get; }

    public CurrencyObtainPass obtainPass { get; init; } = CurrencyObtainPass.商店;

    public required Action SendOpenBI { get; init; }

    public required Action SendReceiveBI { get; init; }

    public VipCard Card => new(Rows<ShopVipRow>.Get(_vipId).ShopPackageID);

    public int onceRewardDropId => Rows<ShopVipRow>.Get(_vipId).OneReward;

    /// <summary>
    /// Made anew at each use, so it works on the data that the owner's function returns at that
    /// moment.
    /// </summary>
    private VipBuffReceive Gifts => new(_data(), buffType);

    public bool HasBuff() => GlobalBuffProxy.GetInstance().HasBuff(buffType);

    public int GetReceiveTimes() => Gifts.GetReceiveTimes();

    public bool ShowRedDot() => GetReceiveTimes() > 0;

    public DropResult Receive()
    {
        var gifts = Gifts.Receive(Card.DailyBuff.DailyDropID, obtainPass);
        SendReceiveBI();
        return gifts;
    }

    private void OnBuffChanged(GlobalBuffType type, GlobalBuffStatusType status)
    {
        if (type != buffType)
        {
            return;
        }

        // The days are counted before the owner's OnBuffRemoved runs, so the stamps it finds
        // include the last day.
        Gifts.OnBuffChanged(status);
        if (status == GlobalBuffStatusType.BeforeRemove)
        {
            _data().OnBuffRemoved();
        }
    }
}
