using Game.Events.PurchaseEvents;

namespace Game.Events.Stomp;

/// <summary>The store of the monster stomp, and the level of the shelter that the player defends in it.</summary>
public sealed class PurchaseEventMonsterStompProxy : ArchiveStore<PurchaseEventMonsterStompProxy, RTSPurchaseEventMonsterStomp>
{
    public MonsterStompEvent Event { get; } = new();

    public int ShelterLevel => Math.Clamp(Data.UpgradeData.ShelterLevel, 1, Rows<MonsterStompConfig.HomeItem>.All.Count);

    public MonsterStompConfig.HomeItem Shelter => GetShelterLevelConfig(ShelterLevel)!;

    public MonsterStompConfig.HomeItem? NextShelter => GetShelterLevelConfig(ShelterLevel + 1);

    public bool CanUpgradeShelter =>
        NextShelter is { } next && CoinProxy.GetInstance().CanAfford(GameConstants.CURRENCY_TYPE_MONSTER_STOMP_HOME_EXP, next.UpgradeCost);

    public static MonsterStompConfig.HomeItem? GetShelterLevelConfig(int level) =>
        Rows<MonsterStompConfig.HomeItem>.All.FirstOrDefault(row => row.Lv == level);

    [GameStep(GamePhase.StartUp, 27)]
    public void Init() => Event.Init();

    [GameStep(GamePhase.StartUp, 52, 10)]
    public void OpenPopup_Login() => Event.OpenPopup_Login();

    [GameStep(GamePhase.LevelFrame, 51)]
    public void OpenPopup_First() => Event.OpenPopup_First();

    public bool UpgradeShelter()
    {
        if (NextShelter is not { } next
            || !CoinProxy.GetInstance().TrySpend(GameConstants.CURRENCY_TYPE_MONSTER_STOMP_HOME_EXP, next.UpgradeCost, Event.Terms.Reason))
        {
            return false;
        }

        SetShelterLevel(next.Lv);
        return true;
    }

    public void SetShelterLevel(int level) => Data.UpgradeData.ShelterLevel = level;

    [SoldDuring(Acquisition.MonsterStompOffer), SoldDuring(Acquisition.MonsterStompPass)]
    private static long Run() => GetInstance().Event.SalePeriod;

    [Grants(Acquisition.MonsterStompOffer)]
    private static void GrantOffer(PaymentProductInfo product) => GetInstance().Event.Offers.OnSendPackage(product.GameProductID);

    [Grants(Acquisition.MonsterStompPass)]
    private static void GrantPass(PaymentProductInfo product) =>
        GetInstance().Event.Pass.OnGetVipSuccess(product.Key, MS_VIP_TYPE.FREE_REWORD);
}
