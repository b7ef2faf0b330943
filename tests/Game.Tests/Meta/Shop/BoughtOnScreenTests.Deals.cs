/*
 * Lists the purchases that APriceBuysWhatIsOfferedAndNoLessDoes runs, one test case per key. For
 * each, the theory runs Prepare once, opens the screen, reads Thing, presses with the purse one
 * short if there is a price, presses again with exact money, and presses once more when a Limit is
 * set. A deal with a Model has it run again at each opening, so a Model must bear being repeated,
 * while a Prepare need not. Effects that no currency shows are read through Thing and compared
 * with Granted.
 */
using Game.Events.Activities;
using Game.Events.Holy;
using Game.Events.RiRe;
using Game.Events.Sheep;
using Game.Events.Stomp;
using Game.Modes.BlocWar;
using Game.Modes.Dungeons;
using Game.Modes.Fishing;
using Game.Modes.Lord;
using Game.Modes.Manor;
using Game.Modes.StarryBase;
using Game.Modes.Urban;
using Game.Union;
using static Game.Config.GameConstants;

namespace Game.Tests;

// The deals, with prices and goods as the shipped tables have them. A currency goes by its id.
public sealed partial class BoughtOnScreenTests
{
    /// <summary>
    /// The leading space matters here and in the three below: Deal.Taps splits Buttons at spaces
    /// and puts the deal's own view before a step unless it starts with "UI". "BuyGift" + Till thus
    /// becomes UIPrivilegeMainView/BuyGift, then UITillView/Pay.
    /// </summary>
    private const string Till = " UITillView/Pay";
    /// <summary>
    /// Press asks whether a button is shown only when its turn comes, after the taps before it. A
    /// confirmation that does not appear is skipped without an error, as may happen when the purse
    /// is short.
    /// </summary>
    private const string Spend = " UISpendView/Confirm";
    private const string Agree = " UIInfoConfirmView/Confirm";
    /// <summary>
    /// Must stay the last step of a deal, because Open recognises a film by the end of Buttons and
    /// then waits four seconds in place of one.
    /// </summary>
    private const string Film = " UIVideoPopupView/Video";

    /// <summary>
    /// In a Change, "1064-100" is a price and "1087+50" a gain; "0-99" takes 99 cents at the till.
    /// The parts must stand in ascending order of currency with single spaces, because Press builds
    /// its text that way and the two are compared as strings. Short is what one missing unit leads
    /// to: three lots at 40 cost 120, so 119 still buys two and gives "1001-80 1008+20". Unnamed
    /// lists the amounts not found on any screen read on the way.
    /// </summary>
    private static readonly Dictionary<string, Deal> Deals = new()
    {
        ["VIP experience"] = new(nameof(UIPrivilegeExpView), "Ware1/Buy", "1064-100 1087+50"),
        ["VIP experience beyond the top level"] = new(nameof(UIPrivilegeExpView), "Ware1/Buy", "")
        {
            Prepare = static _ =>
            {
                // An empty Change has no price, so FillPurse puts nothing in the purse and the
                // press with too little is left out. The 100 blue diamonds, the price of the deal
                // above, are given here so that the purchase does not fail merely for want of
                // money.
                PlayerInfoProxy.GetInstance().Vip = PrivilegeTableDatas.maxLevel;
                Give(CURRENCY_TYPE_BLUE_DIAMOND, 100);
            },
        },
        ["A VIP gift"] = new(nameof(UIPrivilegeMainView), "BuyGift" + Till, "0-99 1001+200 1008+20 1064+40", Limit: 1),
        ["A VIP level's box"] = new(nameof(UIPrivilegeMainView), "OpenBox", "1001+20 1008+5", Limit: 1),
        ["The VIP sign-in"] = new(nameof(UIPrivilegeMainView), "SignIn", "1087+30", Limit: 1),
        ["A guest hero"] = new(nameof(UILimitedRolesPackageView), "Buy" + Till, "0-999 1001+1200 1008+100 1087+149", Limit: 1)
        {
            Unnamed = "149",
            Thing = static _ => RoleProxy.GetInstance().IsOwnThisRole(208),
            Granted = true,
        },
        ["Diamonds for blue ones"] = new(nameof(UIShopView), "1400035/Buy", "1001+60 1064-100")
        {
            Model = static () =>
            {
                // Comes before the model is built, so the shop's tab is made with the systems
                // already open.
                SystemManagement.GetInstance().OpenSystemByGM();
                return new UIShopModel(-1, ShopTab.BlueDiamonds - 1, bottom: true);
            },
        },
        ["A souvenir of a town"] = new(
            nameof(UICityWarChapterPackageView), "Package1011/Take" + Till, "0-499 1001+1250 1008+650 1009+65 1043+10", Limit: 1),
        ["A fair's spirit, who also moves into the sanctuary"] = new(
            nameof(UIShopShelfPopupView), "3500024/Buy" + Till, "0-299 1057+2", Limit: 1)
        {
            Model = static () => new UIShopShelfPopupModel(3500024),
            Thing = static _ => HolyProxy.GetInstance().runtime!.GetMystic(3900006)!.piece,
            Granted = 10,
        },
        ["A higher cap for a relic"] = new(nameof(UIRemainBreakthroughView), "Confirm", "1009-10"),
        ["A level of a fishing rod"] = new(nameof(UIFishTackleView), "Upgrade", "1027-15"),
        ["An entry to an activity"] = new(nameof(UIActivityPlayView), "Coin", "1001-100")
        {
            Prepare = static _ => Empty(CURRENCY_TYPE_KEY_01_IN_ACTIVITY),
            Thing = Level,
            Granted = 170001,
        },
        ["A task of the week"] = new(nameof(UIActivityWeeklyView), "Task101/Collect", "1013+30 1039+10")
        {
            Model = static () =>
            {
                var week = Views.GetPanelView(nameof(UIActivityWeeklyView))!.CreateSample()!;
                // Set after the sample is made, so that nothing done in making it can undo the
                // completion. As this runs at each opening, the task is ready again for the press
                // that follows the first look at the screen.
                AllTaskProxy.GetInstance().ExchangeTaskStatus(TaskModuleEnum.ActivityWeekTask, 101, TaskStatusEnum.Completed);
                return week;
            },
        },
        ["A free package of the week"] = new(nameof(UIActivityWeeklyView), "Shop Package101/Buy", "1001+5 1013+10", Limit: 1),
        ["A package of the week"] = new(
            nameof(UIActivityWeeklyView), "Shop Package102/Buy" + Till, "0-99 1001+100 1013+60", Limit: 1),
        ["A package of the dungeon party"] = new(nameof(UIActivityCopyPartyView), "Package302/Take", "1001+50 1100-100", Limit: 4),
        ["A gift of the cookie party"] = new(nameof(UIActivityCrazyPartyView), "Package101/Go", "1031+20", Limit: 1),
        ["A sold package of the cookie party"] = new(
            nameof(UIActivityCrazyPartyView), "giftsTab Package202/Take" + Till, "0-99 1001+100 1031+150", Limit: 1),
        ["A bag of sheep props"] = new(nameof(UISheepPackageView), "Bag1/Take" + Till, "0-99 1051+2 1052+2 1053+2"),
        ["A sheep prop for diamonds"] = new(nameof(UISheepAddPropsView), "Token", "1001-30 1052+1"),
        ["A sheep prop for a film"] = new(nameof(UISheepAddPropsView), "Video" + Film, "1052+1", Limit: 3),
        ["A sheep prop for blue diamonds"] = new(nameof(UISheepAddPropsView), "Buy", "1051+1 1064-10")
        {
            Model = static () => new UISheepAddPropsModel(6) { PurchaseWithRealMoney = true, UserData = CURRENCY_TYPE_SHEEP_REVOKE },
        },
        ["Another try at a heap"] = new(nameof(UISheepFailView), "Diamond", "1001-25")
        {
            Prepare = HearRestarts,
            Thing = News,
            Granted = 1,
        },
        ["Another try at a heap for a film"] = new(nameof(UISheepFailView), "Video" + Film, "")
        {
            Prepare = HearRestarts,
            Thing = News,
            Granted = 1,
        },
        ["A heap's reward once more"] = new(nameof(UISheepSuccessedView), "Video" + Film, "1001+12", Limit: 1),
        ["A gift in the sheep event's chain"] = new(nameof(UIPurchaseEventSheepPackageView), "Package1/Buy", "1051+1 1089+2", Limit: 1),
        ["A hero's star gift"] = new(nameof(UIRoleRisingStarPackageView), "Star1/Gift", "1001+20", Limit: 1),
        ["A hero's star package"] = new(nameof(UIRoleRisingStarPackageView), "Star1/Buy" + Till, "0-99 1001+60 1008+30", Limit: 1)
        {
            Thing = static _ => RoleProxy.GetInstance().GetRolePiece(100),
            Granted = 66,
        },
        ["A bag of the giggle wheel"] = new(nameof(UIRiReGiftBagView), "Bag1/Buy" + Till, "0-99 1001+100 1086+3", Limit: 2)
        {
            Prepare = static test => test.Unlock(SystemIds.RiRe),
        },
        ["The star base's pack"] = new(nameof(UIStarryBaseVipView), "Buy" + Till, "0-299 1058+1 1059+3", Limit: 1)
        {
            Thing = static _ => StarryBaseProxy.GetInstance().IsVip,
            Granted = true,
        },
        ["Other players for a lord"] = new(nameof(UILordPlayerListView), "Refresh", "1001-10")
        {
            Prepare = static test =>
            {
                test.Unlock(SystemIds.Lord);
                // Uses up the free refreshes, since the deal expects the next one to cost 10
                // diamonds. The loop ends only because each call lowers what is left.
                while (LordProxy.GetInstance().GetAttackFreeRefreshInfo().Left > 0)
                {
                    LordProxy.GetInstance().AddAttackRefreshCount();
                }

                // Registered before the screen opens, so a refresh caused by the opening would be
                // counted too and spoil the expected 1.
                MSG_LORD_REFRESH_ATTACKLIST.Listen(SingletonManager.UserScope, _ => test._news++);
            },
            Thing = News,
            Granted = 1,
        },
        ["The end of a voyage"] = new(nameof(UIFishMainView), "Skip" + Spend, "1064-15")
        {
            Prepare = static _ =>
            {
                // One reading of the clock serves both times: the boat has just left and arrives
                // 500 later, so it is still at sea when the screen opens and IsAtPond can turn
                // true through the skip.
                var (boat, now) = (FishProxy.GetInstance().Data, TimeHelper.GetTimeStamp());
                (boat.InHome, boat.StartTime, boat.ArrivalTime) = (false, now, now + 500);
            },
            Thing = static _ => FishProxy.GetInstance().IsAtPond,
            Granted = true,
        },
        ["A larger aquarium at once"] = new(nameof(UIFishbowlUpgradeView), "Skip" + Spend, "1064-5")
        {
            Prepare = static _ =>
            {
                // An upgrade under way, with its end 120 ahead of the clock; the skip has to bring
                // the level to 2 before that.
                var tank = FishbowlProxy.GetInstance().Data;
                (tank.Upgrading, tank.EndTimestamp) = (true, TimeHelper.GetTimeStamp() + 120);
            },
            Thing = static _ => FishbowlProxy.GetInstance().Level.ID,
            Granted = 2,
        },
        ["Another guest's order"] = new(nameof(UIFishRestaurantView), "NewOrder", "1064-2")
        {
            Prepare = static _ => FishRestaurantProxy.GetInstance().Data.OrderFishTypeList.Add((int)FishingGroup.SailingLog),
            Thing = static _ => FishRestaurantProxy.GetInstance().Data.OrderFishTypeList.Contains((int)FishingGroup.SailingLog),
            Granted = false,
        },
        ["A pond's permit"] = new(nameof(UIFishPondVipView), "Buy" + Till, "0-299 1001+400 1027+300", Limit: 1)
        {
            Thing = static _ => FishPondProxy.GetInstance().HasVip(1),
            Granted = true,
        },
        ["A rung of the fishing pass"] = new(nameof(UIFishNewPassView), "Rung1 Showcase", "1028+10", Limit: 1)
        {
            Prepare = static _ =>
                AllTaskProxy.GetInstance().ExchangeTaskStatus(TaskModuleEnum.FishNewPassTask, 1, TaskStatusEnum.Completed),
        },
        ["Union research"] = new(nameof(UIUnionTechView), "Start", "1098-15")
        {
            Thing = static _ => UnionTechProxy.GetInstance().Running?.SubID ?? 0,
            Granted = 10101,
        },
        ["Union research at once"] = new(nameof(UIUnionTechView), "Finish", "1064-20")
        {
            Prepare = static _ =>
            {
                // Pays for the research below, at the 15 that the deal above names as its price.
                // Both happen before Press counts the purse, so they do not show in Change.
                Give(UnionTechProxy.COST_ITEM_ID, 15);
                // What is sold is the end of a research, so one has to be running when the screen
                // opens.
                UnionTechProxy.GetInstance().StartResearching(101);
            },
            Thing = static _ => UnionTechProxy.GetInstance().GetLevel(101),
            Granted = 1,
        },
        ["A dungeon's key for a film"] = new(nameof(UIDungeonChooseView), "Enter" + Film, "1002+1", Limit: 1) { Without = 1002 },
        ["One of a bulk order"] = new(nameof(UIBuyInBulkView), "Buy", "1001-40 1008+10"),
        ["Several of a bulk order"] = new(nameof(UIBuyInBulkView), "Plus Plus Buy", "1001-120 1008+30")
        {
            Short = "1001-80 1008+20",
        },
        ["A bulk order of ore that earns a bonus"] = new(nameof(UIBuyInBulkView), "Plus Plus Buy", "1001-120 1004+450")
        {
            Prepare = static _ => Player.GetInstance().NonCombatProperty![NON_COMBAT_ATTRIBUTE_ADDITIONAL_REWARDS_FOR_ORE_GAIN] = 1.5f,
            Model = static () => new UIBuyInBulkModel(CURRENCY_TYPE_DIAMOND, 40, 0, 5, "", CurrencyObtainPass.Default)
            {
                dropResult = new DropResult([DropResultItem.OfID(CURRENCY_TYPE_ORE, 100)]),
            },
            Short = "1001-80 1004+300",
            Unnamed = "450",
        },
        ["The medals of a clash"] = new(
            nameof(UIBlocWarMainView), "Progress", "1001+25 1008+80 1090+3 1091+1", Limit: 1)
        {
            Prepare = static test =>
            {
                test.Unlock(SystemIds.BlocWar);
                // Already in the purse when Press first counts, so these 10 are no part of the
                // expected change; they are there for the medals to be collected.
                Give(CURRENCY_TYPE_BLOCWAR_PROGRESSSCORE_COIN, 10);
            },
        },
        ["A bang for the stomp"] = new(nameof(UIMonsterStompGameMainView), "Bang" + Agree, "1064-25")
        {
            Prepare = static test => test.PlayStomp(),
            Thing = static _ => Stomp.Player.CanBang() == SkillCastStatus.CoolDown,
            Granted = true,
        },
        ["Spikes for the stomp"] = new(nameof(UIMonsterStompGameMainView), "Spikes" + Agree, "1064-15")
        {
            Prepare = static test => test.PlayStomp(),
            Thing = static _ => Stomp.Player.Tower != null,
            Granted = true,
        },
        ["A rescue in the stomp"] = new(nameof(UIMonsterStompGameMainView), "Rescue" + Agree, "1064-20")
        {
            Prepare = static test =>
            {
                test.PlayStomp();
                // Two plays of film 126 are booked before the loss, and the rescue is then
                // expected to ask for 20 of currency 1064 on the confirmation screen instead of
                // showing a film.
                AdProxy.GetInstance().PlayAdOnceTime(126);
                AdProxy.GetInstance().PlayAdOnceTime(126);
                // Lets the game run until the round is lost, since there is nothing to rescue
                // before. The paid press must then turn Lose back to false and bring RescueCount
                // to 1, while the press with too little must change neither.
                test.Game.Until(() => Stomp.Lose, "the loss");
            },
            Thing = static _ => (Stomp.Lose, Stomp.RescueCount),
            Granted = (false, 1),
        },
        ["The escape from the manor's prison"] = new(nameof(UIManorPrisonGPView), "Roll Roll Roll", "1046+2")
        {
            Model = static () => Draw(UIManorPrisonGPModel.Throw, static stay => stay.victory),
        },
        ["The fine of the manor's prison"] = new(nameof(UIManorPrisonGPView), "Roll Roll Roll", "1061-100")
        {
            Model = static () => Draw(UIManorPrisonGPModel.Throw, static stay => !stay.victory),
            Short = "1061-99",
        },
        ["A chance that gives manor coins"] = new(nameof(UIManorChanceGPView), "Card", "1061+200")
        {
            Model = static () => Draw(UIManorChanceGPModel.Draw, static card => card.eventTD.ID == 1),
            Unnamed = "200",
        },
        ["A chance that takes manor coins"] = new(nameof(UIManorChanceGPView), "Card", "1061-100")
        {
            Model = static () => Draw(UIManorChanceGPModel.Draw, static card => card.eventTD.ID == 6),
            Short = "1061-99",
        },
    };

    /// <summary>
    /// Counts the messages heard by the listeners that a Prepare sets up. It starts at zero for
    /// each deal, because xUnit creates a new instance of the class for every case.
    /// </summary>
    private int _news;

    /// <summary>
    /// Takes a test it does not use, to fit the type of Thing. Thing and Granted are compared as
    /// objects, so their types must agree as well: a boxed int does not equal a boxed long of the
    /// same value.
    /// </summary>
    private static object Level(BoughtOnScreenTests test) => LevelHelper.GetInstance().CurrentEpisodeID;

    /// <summary>
    /// Returns the count as it stands at the call, so the value kept before a press does not move
    /// with later messages.
    /// </summary>
    private static object News(BoughtOnScreenTests test) => test._news;

    /// <summary>
    /// Serves both ways to another try. With a film nothing in the purse changes, so this count is
    /// all that tells a restart from a press without effect.
    /// </summary>
    private static void HearRestarts(BoughtOnScreenTests test) =>
        MSG_SHEEP_LEVEL_RESTART.Listen(SingletonManager.UserScope, () => test._news++);

    /// <summary>What the manor's square deals out, once it is the one that is wanted; the others are forgotten.</summary>
    private static T Draw<T>(Func<T> deal, Predicate<T> isWanted)
    {
        // These three calls prepare the manor's storage and have to come before the loop, which
        // works on CurrentStorageHelper.
        SystemManagement.GetInstance().ActiveOpenSystem(SystemIds.Manor);
        ManorSystem.GetInstance().CheckActivityState();
        ManorMapSystem.CheckStorage();
        T outcome;
        // Nothing limits the number of draws, so isWanted must accept an outcome that the deal can
        // really produce; otherwise the test hangs.
        do
        {
            // Drops what the draw before has left owing, including one from an earlier opening of
            // the screen. It stands before the deal and not after it, so that what the wanted
            // outcome owes is still there for the taps to settle.
            ManorProxy.CurrentStorageHelper.TakeOwed();
            outcome = deal();
        }
        while (!isWanted(outcome));
        return outcome;
    }
}
