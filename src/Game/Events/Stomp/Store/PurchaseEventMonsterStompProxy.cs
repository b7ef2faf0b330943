/*
 * Holds the save, the event and the game of the monster stomp and links them to the steps of the
 * program. Register makes it the scene of the game's mode, whose Open, Update and Close start,
 * drive and end the game, while Init and the popup steps pass on to the event. The shelter methods
 * read and raise the saved level, and the attributed methods at the end serve sales and payments.
 */
using Game.Events.PurchaseEvents;

namespace Game.Events.Stomp;

/// <summary>The store of the monster stomp. It hosts the event's game and knows the level of the shelter that is defended in it.</summary>
public sealed class PurchaseEventMonsterStompProxy
    : ArchiveStore<PurchaseEventMonsterStompProxy, RTSPurchaseEventMonsterStomp>, IModeScene, ISaveContainer<RTSPurchaseEventMonsterStomp>
{
    public MonsterStompEvent Event { get; } = new();

    public MonsterStompGame Game => field ??= new MonsterStompGame(this);

    public RTSPurchaseEventMonsterStomp StoragedSave => Data;

    /// <summary>
    /// Null at the highest level, which makes CanUpgradeShelter and UpgradeShelter false. Reading
    /// it can also correct the save, through GetShelterLevel.
    /// </summary>
    public MonsterStompConfig.HomeItem? NextShelter => GetShelterLevelConfig(GetShelterLevel() + 1);

    public bool CanUpgradeShelter =>
        NextShelter is { } next && CoinProxy.GetInstance().CanAfford(GameConstants.CURRENCY_TYPE_MONSTER_STOMP_HOME_EXP, next.UpgradeCost);

    /// <summary>
    /// The number of rows counts as the highest level, so the levels in the table have to run from
    /// 1 without gaps.
    /// </summary>
    private static int MaxShelterLevel => Rows<MonsterStompConfig.HomeItem>.All.Count;

    public static MonsterStompConfig.HomeItem? GetShelterLevelConfig(int level) =>
        Rows<MonsterStompConfig.HomeItem>.All.FirstOrDefault(row => row.Lv == level);

    [GameStep(GamePhase.Start, 37)]
    public void Register() => GameControl.State<GamePurchaseEventMonsterStomp>().Scene = this;

    [GameStep(GamePhase.StartUp, 27)]
    public void Init() => Event.Init();

    [GameStep(GamePhase.StartUp, 52, 10)]
    public void OpenPopup_Login() => Event.OpenPopup_Login();

    [GameStep(GamePhase.LevelFrame, 51)]
    public void OpenPopup_First() => Event.OpenPopup_First();

    /// <summary>Starts a level behind the curtain, which the game lifts.</summary>
    public void OnEntryState(int level)
    {
        // The curtain may be open already when the way to the next level leads here, and is then
        // not opened twice.
        if (!UIManager.GetInstance().PanelIsOpen<UICutSceneView>())
        {
            UIManager.GetInstance().Open<UICutSceneView>();
        }

        Game.NewGame(level);
    }

    void IModeScene.Open(object? parameter)
    {
        UIManagerExtension.LeaveMainScreen();
        SoundManager.GetInstance().PlayMusic("minigame");
        // The cast needs an int; GamePurchaseEventMonsterStomp passes 0 rather than null.
        OnEntryState((int)parameter!);
    }

    void IModeScene.Update() => Game.Update(Time.UnscaledDelta);

    void IModeScene.Close() => Game.QuitGame();

    /// <summary>From 1, also for what an older table has left above the highest.</summary>
    public int GetShelterLevel()
    {
        // With 5 levels a stored 0 becomes 1 and a stored 9 becomes 5. The table needs at least
        // one row, since Math.Clamp throws when its maximum is below its minimum.
        var (stored, level) = (Data.UpgradeData.ShelterLevel, Math.Clamp(Data.UpgradeData.ShelterLevel, 1, MaxShelterLevel));
        if (level != stored)
        {
            Data.UpgradeData.ShelterLevel = level;
        }

        return level;
    }

    public bool SetShelterLevel(int level)
    {
        if (level < 1 || level > MaxShelterLevel)
        {
            DebugLog.Error($" >>>> SetShelterLevel {level} 异常 ");
            return false;
        }

        Data.UpgradeData.ShelterLevel = level;
        return true;
    }

    /// <summary>
    /// The order matters: coins are spent only if there is a next level, and the level rises only
    /// once they are spent.
    /// </summary>
    public bool UpgradeShelter() => NextShelter is { } next
        && CoinProxy.GetInstance().TrySpend(GameConstants.CURRENCY_TYPE_MONSTER_STOMP_HOME_EXP, next.UpgradeCost, Event.Terms.Reason)
        && SetShelterLevel(next.Lv);

    [ShownDuring, SoldDuring(Acquisition.MonsterStompOffer), SoldDuring(Acquisition.MonsterStompPass)]
    private static long Run() => GetInstance().Event.SalePeriod;

    [Grants(Acquisition.MonsterStompOffer)]
    private static void GrantOffer(PaymentProductInfo product) => GetInstance().Event.Offers.OnSendPackage(product.GameProductID);

    [Grants(Acquisition.MonsterStompPass)]
    private static void GrantPass(PaymentProductInfo product) =>
        GetInstance().Event.Pass.OnGetVipSuccess(product.Key, MS_VIP_TYPE.FREE_REWORD);
}
