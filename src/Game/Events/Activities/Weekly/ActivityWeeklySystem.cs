/*
 * Runs the weekly activity: tasks, awards and packages are table rows filtered by the week's ID,
 * and the counts of claims and purchases lie in ActivityWeeklyProxy. The level is the balance of
 * the week's credit coin, so it is never stored apart. Collect, Claim and Buy check their
 * conditions and lead to Grant, which drops the goods and then posts MSG_ACTIVITY_WEEK_REFRESH for
 * the screen. Init must run once to subscribe to new days, which reopen daily packages, and to the
 * clearing of an activity's data, which switches the tasks over.
 */
namespace Game.Events.Activities;

/// <summary>The weekly activity: tasks pay its credits, and the credits are the level that opens awards and packages.</summary>
public static class ActivityWeeklySystem
{
    private const TaskModuleEnum Module = TaskModuleEnum.ActivityWeekTask;

    private static ActivityWeeklyProxy Store => ActivityWeeklyProxy.GetInstance();

    private static AllTaskProxy Tasks => AllTaskProxy.GetInstance();

    [GameStep(GamePhase.StartUp, 14, 1)]
    public static void Init()
    {
        MSG_ACTIVITY_CLEAR_DATA.Listen(SingletonManager.UserScope, OnActivityClearData);
        MSG_PAST_DAYS.Listen(SingletonManager.UserScope, _ =>
        {
            // Goes over the daily packages of all weekly activities, not just the current one; for
            // a package without a record the count is 0 either way.
            foreach (var package in Rows<ActivityWeeklyTableShop>.All.Where(package => package.IsDaily))
            {
                Store.ClearShop(package.packageId);
            }
        });
    }

    public static long LevelIn(ActivityInfo week) => CoinProxy.GetInstance().GetNumber(week.creditId);

    public static IEnumerable<ActivityWeeklyTableReward> GetRewards(ActivityInfo week) =>
        Rows<ActivityWeeklyTableReward>.All.Where(reward => reward.activityId == week.Id);

    public static IEnumerable<ActivityWeeklyTableShop> GetShops(ActivityInfo week) =>
        Rows<ActivityWeeklyTableShop>.All.Where(package => package.activityId == week.Id);

    /// <summary>
    /// The task system returns the tasks of the whole module, so they are narrowed to this week by
    /// activity ID.
    /// </summary>
    public static IEnumerable<ActivityWeekTaskTableData> GetTasks(ActivityInfo week) =>
        TaskSystem.GetInstance().data.Of(Module).Cast<ActivityWeekTaskTableData>().Where(task => task.activityId == week.Id);

    public static bool HasRedpoint(ActivityInfo week) => HasRedpointTask() || HasRedPointReward(week) || HasRedpointShop(week);

    /// <summary>
    /// Needs no week: it asks about the whole module, of which OnActivityClearData leaves just one
    /// week's tasks active.
    /// </summary>
    public static bool HasRedpointTask() => Tasks.HasCompleted(Module);

    public static bool HasRedPointReward(ActivityInfo week) => GetRewards(week).Any(reward => CanClaim(week, reward));

    public static bool HasRedpointShop(ActivityInfo week) =>
        GetShops(week).Any(package => package.IsFree && !IsSoldOut(package));

    /// <summary>
    /// An award can be claimed once, from its level on: at level 5 an award for level 5 is open,
    /// one for level 6 is not.
    /// </summary>
    public static bool CanClaim(ActivityInfo week, ActivityWeeklyTableReward reward) =>
        LevelIn(week) >= reward.level && Store.GetRewardTimes(reward.rewardId) == 0;

    public static bool CanBuy(ActivityInfo week, ActivityWeeklyTableShop package) =>
        LevelIn(week) >= package.level && !IsSoldOut(package);

    public static bool IsSoldOut(ActivityWeeklyTableShop package) => Store.GetShopTimes(package.packageId) >= package.limitNum;

    public static void Collect(ActivityWeekTaskTableData task)
    {
        // Goods are granted when the task proxy accepts the collection, so its answer guards
        // against paying a task twice.
        if (Tasks.NotifyCollectAward(Module, task.taskID))
        {
            Grant(task.dropId);
        }
    }

    public static void Claim(ActivityInfo week, ActivityWeeklyTableReward reward)
    {
        if (CanClaim(week, reward))
        {
            SendToBI(week, -1, reward.rewardId);
            // Recorded before the grant, because Grant posts the refresh and the screen would
            // otherwise draw the award as still open.
            Store.SetRewardTimes(reward.rewardId);
            Grant(reward.dropId);
        }
    }

    public static void Buy(ActivityInfo week, ActivityWeeklyTableShop package)
    {
        if (!CanBuy(week, package))
        {
            return;
        }

        if (package.IsFree)
        {
            SendToBI(week, package.packageId, -1);
            SendPackage(package.packageId);
        }
        else
        {
            // The quota was checked above, before payment; the package is counted and granted when
            // the payment calls back.
            PayProxy.GetInstance().PayInReal(package.priceId, () => SendPackage(package.packageId));
        }
    }

    /// <summary>
    /// A value of -1 stands for "none": a claim sends it as the package, a free package as the
    /// award, and the opening of the screen sends it for both.
    /// </summary>
    public static void SendToBI(ActivityInfo week, int packageId, int rewardId) => BIEventHelper.SendEvent("ActivityWeek",
        ("activity_id", week.Id), ("activity_lv", $"{LevelIn(week)}"), ("activity_free", $"{packageId}"),
        ("activity_lvaward", $"{rewardId}"));

    [SoldDuring(Acquisition.WeeklyPackage)]
    internal static long Run() => ActivitySystem.SalePeriodOf(ActivityType.WEEKLY);

    /// <summary>
    /// Grants by the product's own ID and needs no ActivityInfo, so it does not depend on a week or
    /// a screen at hand.
    /// </summary>
    [Grants(Acquisition.WeeklyPackage)]
    internal static void Deliver(PaymentProductInfo product) => SendPackage(product.GameProductID);

    private static void SendPackage(int packageId)
    {
        // Counted before the grant for the same reason as a claim: the refresh at the end of Grant
        // reads this count.
        Store.SetShopTimes(packageId);
        Grant(Rows<ActivityWeeklyTableShop>.Get(packageId).dropId);
    }

    private static void Grant(int dropId)
    {
        UICommonTools.ShowRewards(DropSystem.GetInstance().Drop(dropId, CurrencyObtainPass.活动周));
        // Posted after the drop, so a listener that reads the level already sees credits contained
        // in the goods.
        MSG_ACTIVITY_WEEK_REFRESH.Post();
    }

    /// <summary>
    /// Switches the module over in a fixed order: end the tasks, clear the counts, then activate
    /// the tasks of the given activity. Data of other activity types is not handled here.
    /// </summary>
    private static void OnActivityClearData(ActivityInfo info)
    {
        if (info.activityType != ActivityType.WEEKLY)
        {
            return;
        }

        // All of them, or a week that follows itself would start with its tasks collected.
        Tasks.DeactivateTask(Module);
        Store.ClearAll();
        // Has to follow DeactivateTask, which acts on the whole module and would end these tasks
        // as well.
        foreach (var task in GetTasks(info))
        {
            Tasks.ActivateTask(Module, task.taskID);
        }
    }
}
