/*
 * Compares the calendar with the stored Data.Id at start-up and then every second; a difference
 * ends the old run and starts the new one. Starting clears the wish, the purchase counts, the
 * tasks and the roulette's progress. Data.Id follows the calendar alone, whereas GetLastTime and
 * GetActivityID also require the config switch and an unlocked system. Paid bags arrive at
 * OnBuyGiftPackage, either from the gift bag view or through OnSendPackage.
 */
namespace Game.Events.RiRe;

/// <summary>The RiRe event. It follows the calendar, also while locked; each run starts its roulette, tasks and bags afresh.</summary>
public sealed class RiReProxy : ArchiveStore<RiReProxy, RTSRiReActData>
{
    public const TaskModuleEnum TaskModule = TaskModuleEnum.RiReDailyTask;

    /// <summary>What the jackpot of a player's first event is, before there is a choice.</summary>
    public const int FirstWish = 20000001;

    private const int BaseConfigOpenID = 450;
    private const int None = -1;

    private static ActivityTimeProxy Calendar => ActivityTimeProxy.GetInstance();

    [GameStep(GamePhase.StartUp, 28)]
    public void Init()
    {
        CheckActivity(announces: false);
        // A run carried over from an earlier session does not pass through StartActivity, so its
        // tasks have to be activated here.
        if (Data.Id > 0)
        {
            ActivateTasks();
        }

        SingletonManager.UserScope.EverySecond(() => CheckActivity(announces: true));
    }

    /// <summary>The seconds to the end of the event; -1 while there is none for this player.</summary>
    public long GetLastTime() => Data.Id > 0 && BaseConfig.Int(BaseConfigOpenID) == 1 && SystemManagement.IsSystemOpen(SystemIds.RiRe)
        ? Calendar.GetActivityTimeData(Data.Id)?.GetLastTime() ?? None
        : None;

    /// <summary>
    /// With exactly 0 seconds left this already gives -1, though GetLastTime still returns 0.
    /// </summary>
    public int GetActivityID() => GetLastTime() > 0 ? Data.Id : None;

    public bool GetRiReRedPoint() => AllTaskProxy.GetInstance().HasCompleted(TaskModule);

    /// <summary>
    /// A bag without an entry has not been bought in this run, so its full PurchaseTimes remain.
    /// </summary>
    public int RemainingPurchases(RiReGiftBag bag) =>
        Data.Package.PackageDataDic.GetValueOrDefault(bag.ID)?.RemainingPurchaseTimes ?? bag.PurchaseTimes;

    /// <summary>
    /// The limit is tested first because an unlimited bag starts at -1 and sinks to -2, -3 and so
    /// on with each purchase, which would otherwise count as sold out.
    /// </summary>
    public bool IsSoldOut(RiReGiftBag bag) => bag.IsLimited && RemainingPurchases(bag) < 1;

    /// <summary>Hands over a bag that has been paid for.</summary>
    public void OnBuyGiftPackage(RiReGiftBag bag)
    {
        Data.Package.PackageDataDic[bag.ID] =
            new RTSShopPackageItemData { PackageID = bag.ID, RemainingPurchaseTimes = RemainingPurchases(bag) - 1 };
        BIEventHelper.SendEvent("BingoOffer", ("ID", $"{Data.Id}"), ("Offer_id", $"{bag.ID}"));
        UICommonTools.ShowRewards(DropSystem.GetInstance().Drop(bag.DropID, CurrencyObtainPass.商店));
    }

    public void CollectTask(TaskTableData task, Vector2 from)
    {
        // Collecting comes first and has to succeed before the reward is looked up, so a refused
        // claim pays nothing and reports nothing.
        if (AllTaskProxy.GetInstance().NotifyCollectAward(TaskModule, task.taskID) && TaskRow.RewardOf(task) is { } reward)
        {
            BIEventHelper.SendTaskRiRe(task.taskID);
            CoinProxy.GetInstance().AddCoinWithAnimation(reward.ID, reward.Count32, from, false, true, CurrencyObtainPass.RiRe);
        }
    }

    public override void ChangeUser() => Unload();

    [ShownDuring, SoldDuring(Acquisition.RiReGiftBag)]
    internal static long Run() => GetInstance().GetActivityID();

    /// <summary>
    /// Finds the bag by its payment ID; a product that matches none grants nothing.
    /// </summary>
    [Grants(Acquisition.RiReGiftBag)]
    internal static void OnSendPackage(PaymentProductInfo product)
    {
        if (Rows<RiReGiftBag>.All.FirstOrDefault(bag => bag.PaymentID == product.Key) is { } bought)
        {
            GetInstance().OnBuyGiftPackage(bought);
        }
    }

    private static void ActivateTasks()
    {
        TaskSystem.GetInstance().ActivateModule(TaskModule);
        TaskSystem.GetInstance().AddAutoCheckTaskModule(TaskModule);
    }

    // Nobody was there to see the end of a run that was over before the login.
    private void CheckActivity(bool announces)
    {
        var current = Calendar.GetCurrentActivity(ActivityTimeProxy.ActivityType.RiReGame)?.id ?? None;
        // The old run is closed before a new one is considered, so both can happen in one check:
        // going from 3 to 5 posts the end of 3, sets -1, then starts 5.
        if (Data.Id > 0 && Data.Id != current)
        {
            if (announces)
            {
                // Posted before Data.Id is overwritten, as the message carries the ID of the run
                // that ended.
                MSG_ACTIVITY_RIRE_END.Post(Data.Id);
            }

            Data.Id = None;
        }

        if (current > 0 && Data.Id != current)
        {
            StartActivity(current);
        }
    }

    /// <summary>
    /// The new ID is stored first and the start is posted only after the bags, tasks and roulette
    /// are reset, so listeners meet the new run's state. Saving comes last to include all of it.
    /// </summary>
    private void StartActivity(int id)
    {
        (Data.Id, Data.WishPoolID) = (id, 0);
        Data.Package.PackageDataDic.Clear();
        AllTaskProxy.GetInstance().DeactivateTask(TaskModule);
        ActivateTasks();
        RiReRouletteProxy.GetInstance().OnStartActivity();
        MSG_ACTIVITY_RIRE_START.Post(id);
        RTSManager.GetInstance().SaveToServer();
    }
}
