/*
 * Builds the deckhand's card and the club card over one archived record, each with its own product
 * number and buff. Both report opening and receiving through the same two events.
 */
namespace Game.Modes.Fishing;

/// <summary>The cards of the water: the deckhand who fishes alone, and the club with its supplies.</summary>
public sealed class FishVipProxy : ArchiveStore<FishVipProxy, RTSFishVip>
{
    private const int AutoFishCard = 10056010;
    private const int ClubCard = 10056001;

    public FishVipProxy()
    {
        // FishProxyData maps this card to the second pair of day fields, while the club card uses
        // the record's first pair directly; sharing one pair would mix up their gifts.
        ProxyAutoFish = new DefaultVipProxy(AutoFishCard, GlobalBuffType.FishAutoDelegate, () => new FishProxyData(Data))
        {
            SendOpenBI = ReportOpened,
            SendReceiveBI = ReportReceived,
        };
        ProxyClub = new DefaultVipProxy(ClubCard, GlobalBuffType.FishVip, () => Data)
        {
            obtainPass = CurrencyObtainPass.钓鱼_VIP,
            SendOpenBI = ReportOpened,
            SendReceiveBI = ReportReceived,
        };
    }

    /// <summary>Allows auto fishing.</summary>
    public IVipProxy ProxyAutoFish { get; }

    public IVipProxy ProxyClub { get; }

    public bool ShowRedDot() => ProxyAutoFish.ShowRedDot() || ProxyClub.ShowRedDot();

    private static void ReportOpened() => BIEventHelper.SendFishVipEvent(trigger: 1);

    private static void ReportReceived() => BIEventHelper.SendFishVipEvent(trigger: 2);
}
