using Game.Events.PurchaseEvents;

namespace Game.Events.Sheep;

/// <summary>The store of the sheep event.</summary>
public sealed class PurchaseEventSheepProxy : ArchiveStore<PurchaseEventSheepProxy, RTSPurchaseEventSheep>
{
    public SheepEvent Event { get; } = new();

    /// <summary>The times that the player has taken a move back in the present level.</summary>
    public int CostCancel { get; set; }

    /// <summary>The hints used in the present level.</summary>
    public int CostTip { get; set; }

    /// <summary>The shuffles used in the present level.</summary>
    public int CostRandom { get; set; }

    [GameStep(GamePhase.StartUp, 30)]
    public void Init() => Event.Init();

    [GameStep(GamePhase.StartUp, 52, 11)]
    public void OpenPopup_Login() => Event.OpenPopup_Login();

    [GameStep(GamePhase.LevelFrame, 52)]
    public void OpenPopup_First() => Event.OpenPopup_First();

    /// <summary>Whether the current level may be played now, and else the seconds until it opens; 0 if it never will.</summary>
    public (bool CanPlay, long WaitSeconds) CanPlay()
    {
        if (!Event.IsRunning || Rows<SheepEventLevel>.Find(Event.CurrentLevel) is not { } level)
        {
            return (false, 0);
        }

        var wait = Event.Window!.startTime + level.OpenTime - TimeHelper.GetTimeStamp_UTC();
        return (wait <= 0, Math.Max(0, wait));
    }

    /// <summary>For testers: stands the player before a level.</summary>
    public void GMToLevel(int level)
    {
        if (Data.Id != PurchaseEvent.None)
        {
            Event.LevelProgressProxy.CurrentLevelID = Math.Max(1, level);
        }
    }

    [ShownDuring, SoldDuring(Acquisition.SheepEventOffer), SoldDuring(Acquisition.SheepEventPass)]
    private static long Run() => GetInstance().Event.SalePeriod;

    [Grants(Acquisition.SheepEventOffer)]
    private static void GrantOffer(PaymentProductInfo product) => GetInstance().Event.Offers.OnSendPackage(product.GameProductID);

    [Grants(Acquisition.SheepEventPass)]
    private static void GrantPass(PaymentProductInfo product) =>
        GetInstance().Event.Pass.OnGetVipSuccess(product.Key, MS_VIP_TYPE.FREE_REWORD);
}
