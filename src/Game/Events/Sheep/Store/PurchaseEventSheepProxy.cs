using Game.Events.PurchaseEvents;

namespace Game.Events.Sheep;

/// <summary>The store of the sheep event.</summary>
public sealed class PurchaseEventSheepProxy : ArchiveStore<PurchaseEventSheepProxy, RTSPurchaseEventSheep>
{
    public SheepEvent Event { get; } = new();

    [GameStep(GamePhase.StartUp, 30)]
    public void Init() => Event.Init();

    [GameStep(GamePhase.StartUp, 52, 11)]
    public void OpenPopup_Login() => Event.OpenPopup_Login();

    [GameStep(GamePhase.LevelFrame, 52)]
    public void OpenPopup_First() => Event.OpenPopup_First();

    [SoldDuring(Acquisition.SheepEventOffer), SoldDuring(Acquisition.SheepEventPass)]
    private static long Run() => GetInstance().Event.SalePeriod;

    [Grants(Acquisition.SheepEventOffer)]
    private static void GrantOffer(PaymentProductInfo product) => GetInstance().Event.Offers.OnSendPackage(product.GameProductID);

    [Grants(Acquisition.SheepEventPass)]
    private static void GrantPass(PaymentProductInfo product) =>
        GetInstance().Event.Pass.OnGetVipSuccess(product.Key, MS_VIP_TYPE.FREE_REWORD);
}
