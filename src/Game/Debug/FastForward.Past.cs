/*
 * Brings a player to a given level with roughly the strength that fits it, instead of handing out
 * everything. PlayedTo marks the guides, passes the levels with the Fair fortune, collects main
 * tasks and summons, and only then lets GrowUp close the gap in power. GrowUp simulates days of
 * idling through LiveUpTo, which checks the power before each day and stops once it is enough.
 * Progress lies in the game's singletons, so each step builds on the ones before it.
 */
using static Game.Config.GameConstants;

namespace Game.Debug;

public static partial class FastForward
{
    // What the main tasks of the later streets ask for, and a little more.
    private const float SummonsPerStreet = 1.7f;

    /// <summary>
    /// The division drops the remainder: level 95 gives 9 days, and a level below 10 gives none in
    /// the first round.
    /// </summary>
    private const int StreetsPerDay = 10, MostDays = 60;
    private const int PiecesPerDay = 10;
    private const int FewCopies = 400;

    /// <summary>
    /// What LiveUpTo keeps of a day's yield besides gold; the other things are discarded.
    /// </summary>
    private static readonly int[] SpentOnGrowth =
    [
        CURRENCY_TYPE_EXP_CRYSTAL, CURRENCY_TYPE_BREAK_THROUGH_CRYSTAL, CURRENCY_TYPE_REMAINS, CURRENCY_TYPE_MASTER_VALUE,
        CURRENCY_TYPE_BREAK_MASTER_VALUE,
    ];

    /// <summary>
    /// Makes the player one who has played up to this number of levels, with the guides, summons and main tasks on the way behind them.
    /// </summary>
    public static void PlayedTo(int number)
    {
        Tutorial.GetInstance().SkipTutorial(true);
        foreach (var guide in Rows<Guide>.All)
        {
            TutorialProxy.GetInstance().SetCompletionCount(guide.ID);
        }

        // Skipping is on only while the guides are being marked, and has to be turned off again
        // for later play.
        Tutorial.GetInstance().SkipTutorial(false);
        PastLevel(number, Fair);
        // PastLevel has just moved the current level, so this must be read after it.
        PassTasks(LevelHelper.GetInstance().CurrentEpisodeIDOfMainType);
        foreach (var machine in SummonKind.All.Where(machine => machine is { IsOpen: true, IsToy: false }))
        {
            // A total to reach and not a number to add: level 100 asks for 170 summons, earlier
            // ones included.
            Summon(machine, (int)(number * SummonsPerStreet));
        }

        RaiseProps();
        GrowUp(number);
        UIManager.GetInstance().ClearPopupCache();
        UIManagerExtension.CloseAllViewsWithoutDefaultMainViews();
    }

    // What the days on the way there have brought, and better gear where that is not enough.
    private static void GrowUp(int number)
    {
        var wanted = PowerAskedBy(LevelHelper.GetInstance().CurrentEpisodeIDOfMainType, Fair);
        LiveUpTo(wanted, days: number / StreetsPerDay);
        // Adds nothing if the days have already sufficed; the second round of days below likewise
        // ends at once when the power is reached.
        AddGear(wanted, FewCopies);
        RaiseProps();
        GrowPictures();
        LiveUpTo(wanted, MostDays);
    }

    // Heroes, relics and the like are the larger half of a later player's strength. They grow from what each day of idling brings.
    private static void LiveUpTo(OperationData wanted, int days)
    {
        var yield = OnHookSystemData.GetTableData(OnHookSystem.GetInstance().DropID)!;
        for (var day = 0; day < days && Player.GetInstance().GetCurrentFCV() < wanted; day++)
        {
            var pot = new IdlePot();
            yield.Roll(pot, TimeHelper.SecondsPerDay, OperationData.One);
            CoinProxy.GetInstance().Gain(CURRENCY_TYPE_GOLD, pot.Gold, CurrencyObtainPass.GM);
            foreach (var thing in pot.Things().Where(thing => SpentOnGrowth.Contains(thing.ID)))
            {
                DropSystem.GetInstance().DropItem(thing, CurrencyObtainPass.GM);
            }

            BuyGrowth();
            TrainHeroes();
            GrowRelics();
            GrowMastery();
            GrowPictures();
        }
    }

    private static void GrowPictures()
    {
        foreach (var picture in Rows<IllustrationTableData>.All)
        {
            Systems.Illustration.LevelUp(picture.Id);
        }
    }

    /// <summary>
    /// Heroes are served in the order of RoleRoster, and each is fed until refused, so the earlier
    /// ones take the shared crystals first.
    /// </summary>
    private static void TrainHeroes()
    {
        var heroes = Systems.roleSystem;
        foreach (var hero in RoleRoster.ByGrowth(Player.GetInstance().CurrentRoleID))
        {
            heroes.ProxyLogic.AddRolePiece(hero.RoleID, PiecesPerDay);
            heroes.MergeRole(hero.RoleID);
            while (heroes.FeedCrystal(hero.RoleID))
            {
            }

            if (heroes.Promote(hero.RoleID))
            {
                MSG_ROLE_PROMOTE_DONE.Post(hero.RoleID);
            }
        }
    }

    /// <summary>
    /// Diamonds are given only when the tokens fall short, one large summon's price at a time. As
    /// only large summons are made, the total may end above the wanted number.
    /// </summary>
    private static void Summon(SummonKind machine, int wanted)
    {
        var price = SummonSystemTableDatas.GetSummonTimesAndPrice(machine.Large).Price;
        while (SummonProxy.GetInstance().GetSummonTotleTimes(machine.PropType) < wanted)
        {
            if (!SummonSystem.GetInstance().TokenIsEnough(machine.Large))
            {
                CoinProxy.GetInstance().Gain(CURRENCY_TYPE_DIAMOND, price, CurrencyObtainPass.GM);
            }

            SummonSystem.GetInstance().Summon(machine.PropType, machine.Large, notifyUI: false);
        }
    }

    private static void PassTasks(int levelID)
    {
        var tasks = TaskSystem.GetInstance();
        // The level the player stands at is not yet passed, hence the strict comparison. Last
        // throws if no such task lies before it.
        var last = tasks.data.Of(TaskModuleEnum.MainTask)
            .Last(task => task.taskType == TaskTypeEnum.PassSpecifiedLevel && task.taskCondition_1 < levelID).taskID;
        // Relies on main task IDs rising and on the award moving CurrentID_mainTask onward;
        // otherwise the loop would not end.
        while (tasks.CurrentID_mainTask <= last)
        {
            AllTaskProxy.GetInstance().ExchangeTaskStatus(TaskModuleEnum.MainTask, tasks.CurrentID_mainTask, TaskStatusEnum.Completed);
            tasks.CollectMainTaskAward();
        }
    }
}
