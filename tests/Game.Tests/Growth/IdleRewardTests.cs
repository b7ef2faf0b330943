/*
 * Covers the idle chest: how time away becomes a pile, how the pile and its video bonus are
 * collected, and what a boss, sidekicks and daily limits change. Time is passed with the helpers
 * of GrowthTest, or a pot is put straight into the proxy when exact amounts matter. The tests then
 * collect through the screen or OnHookSystem and compare balances with what was shown. Several set
 * lordturnin replies, because collecting under a boss waits for the server's answer.
 */
using Game.Events.Activities;
using Game.Modes.Lord;
using static Game.Config.GameConstants;

namespace Game.Tests;

public sealed class IdleRewardTests : GrowthTest
{
    private const int Weapon = 4001;

    /// <summary>
    /// Sums the payouts of a story in minutes of idling. xUnit builds a new instance for each case,
    /// so it starts at zero.
    /// </summary>
    private double _paidMinutes;

    public IdleRewardTests() => Unlock(SystemIds.IdleReward);

    private static OnHookSystem Idle => OnHookSystem.GetInstance();

    private static IEnumerable<ItemCardComponents> Cards => Views.GetPanelView<UIOnHookAwardView>().Ui.Things.Cards;

    private static OnHookProxy Store => OnHookProxy.GetInstance();

    // "closed", "asleep" and "suspended" (the stopwatch stands still) take hours; "clock" and "zone" set the device off by hours.
    [Theory]
    [InlineData("closed 3", 180)]
    [InlineData("closed 20", 720)]
    [InlineData("closed 20; collect; closed 1", 780)]
    [InlineData("closed 1; closed 0; closed 2; collect; closed 0", 180)]
    [InlineData("asleep 3", 180)]
    [InlineData("suspended 3", 180)]
    [InlineData("zone 9; closed 3", 180)]
    [InlineData("closed 1; zone -8; closed 2", 180)]
    [InlineData("summer time; asleep 10; collect; closed 10", 1200)]
    [InlineData("asleep 2; clock -5; clock 5; asleep 1", 180)]
    [InlineData("closed 3; clock -2; collect; clock 2; closed 0", 180)]
    [InlineData("closed 3; collect; clock -24; closed 0; collect; clock 24; closed 1", 240)]
    [InlineData("clock 3; collect; clock -3; collect; clock 3; collect; clock -3; closed 3", 180)]
    [InlineData("clock 9000; collect; clock -9000; collect; closed 15", 900)]
    public void EveryMinuteIsPaidOnce(string story, int minutes)
    {
        // The added collect pays out whatever the story leaves in the pile. A step without a
        // number at its end, such as "collect" or "summer time", gets 0 hours.
        foreach (var step in story.Split("; ").Append("collect").Select(step => step.Split(' ')))
        {
            Act(step[0], int.TryParse(step[^1], out var hours) ? hours : 0);
        }

        // The tolerance takes up the seconds that the steps themselves play.
        Assert.InRange(_paidMinutes, minutes - 2, minutes + 2);
    }

    [Fact]
    public void AReturningPlayerIsGreetedAndCollectsBothPiles()
    {
        Game.IsGreeted = true;
        Restart(0.1);
        // Six minutes away are too short for a greeting; the three hours below are enough.
        Assert.False(Views.PanelIsOpen<UIOnHookAwardView>());
        Restart(3);
        Game.Until(() => Views.PanelIsOpen<UIOnHookAwardView>(), "the greeting");
        Game.Play(1);
        Assert.StartsWith("Welcome back", Game.TextOf("Bubble/Title"));
        Assert.True(Game.IsShown(nameof(UIOnHookEntryView)), "the chest is there for whoever closes the greeting");

        // Both piles are summed before anything is tapped, since collecting empties them. No
        // starting diamonds are added, so the comparison relies on a new player having none.
        var gold = Balance(CURRENCY_TYPE_GOLD) + (long)Store.goldCount_Received + (long)Store.goldCount_ExtendBonus;
        long diamonds = Store.propID2Count[CURRENCY_TYPE_DIAMOND] + Store.propID2Count_ExtendBonus[CURRENCY_TYPE_DIAMOND];
        Tap("Collect");
        Game.WatchVideo("Choice/Video");
        Game.Host.Press(Key.Escape);
        Game.Play(1);

        Assert.False(Views.PanelIsOpen<UIOnHookAwardView>());
        Assert.Equal((gold, diamonds), (Balance(CURRENCY_TYPE_GOLD), Balance(CURRENCY_TYPE_DIAMOND)));
        Assert.False(Idle.ShowEntryButonRedPoint() || Idle.EnableCollectExtendBonus() || Game.IsShown(nameof(UIOnHookEntryView)));
    }

    [Fact]
    public void TheChestStaysWithinReachWhileATaskAsksForIt()
    {
        const int OpenTheChest = 30;
        // Starting the count now empties the pile, which hides the chest until the task asks for
        // it.
        Store.timeStamp_StartTiming = Store.timeStamp_LastCalculateAwawrd = TimeHelper.GetTimeStamp();
        Game.Play(1.5);
        Assert.False(Game.IsShown(nameof(UIOnHookEntryView)));

        TaskProxy.GetInstance().ModifyMainTask(OpenTheChest);
        AllTaskProxy.GetInstance().ActivateTask(TaskModuleEnum.MainTask, OpenTheChest);
        // Idling is paid by whole minutes, so seventy seconds are sure to hold one.
        Game.Play(70);
        Tap(nameof(UIOnHookEntryView), "Collect");
        Game.Until(() => TaskSystem.GetInstance().CurrentStatus_mainTask == TaskStatusEnum.Completed, "the task");
    }

    [Fact]
    public void AVideoOfferThatStandsOverMidnightCountsTheNewDaysPlays()
    {
        Unlock(SystemIds.IdleReward);
        AdProxy.GetInstance().PlayAdOnceTime(OnHookSystem.AdID);
        Views.Open<UIOnHookAwardView>();
        Game.Play(1);
        Assert.Equal("2/3 today", Game.TextOf("Bonus/SummonDesc_1"));

        // From noon this reaches one in the morning. The view stays open throughout, so its text
        // must renew itself.
        Sleep(13);
        Assert.Equal("3/3 today", Game.TextOf("Bonus/SummonDesc_1"));
    }

    [Fact]
    public void AGiftOfIdleGoldShowsWhatItPays()
    {
        Player.GetInstance().NonCombatProperty![NON_COMBAT_ATTRIBUTE_GOLD_COIN_GAIN_HANGING_UP] = 2;
        var before = CoinProxy.GetInstance().GetBalance(CURRENCY_TYPE_GOLD);
        var gift = new DropResultItem(DropContentItemType.HookCurrency, CURRENCY_TYPE_GOLD, 600);

        UICommonTools.ShowRewards(DropSystem.GetInstance().DropItem(gift, CurrencyObtainPass.GM));

        // The card is held against what was really paid, not a computed amount, so the doubled
        // idle gain has to be in both.
        var paid = CoinProxy.GetInstance().GetBalance(CURRENCY_TYPE_GOLD) - before;
        Assert.Equal(UIHelper.FormatAmount(paid), Views.GetPanelView<UIInfoDropRewardView>().Ui.Showcase.Cards[0].Count.Text);
    }

    // Sidekicks add to all things, a party's cookies come up to a limit, and a boss takes his share of the gold.
    [Fact]
    public void TheChestAndItsExtraPilePayWhatTheyShow()
    {
        const int Cookie = ActivityCrazyPartyProxy.Cookie;
        Unlock(SystemIds.Activities, SystemIds.ActivityShop);
        // 595 cookies already count towards the limit of 600, so just 5 of the 345 in the pot can
        // be shown and paid.
        ActivityCrazyPartyProxy.GetInstance().AddObtainCookieNum((int)ActivityCrazyPartyProxy.CookieObtainAway.OnHook, 595);
        LordProxy.GetInstance().LordMiniData = new() { hasLord = true, LordStage = 10150, slaves = 5 };
        Game.Network.Overrides["lordturnin"] = TestNetwork.Reply($"{{\"Result\":{ApiResult.Success}}}");
        Store.Accrued = new IdlePot(100L, 3, [new(CURRENCY_TYPE_ORE, 10), new(Cookie, 345)]);
        Views.Open<UIOnHookAwardView>(new UIModel { ignorePopupQueue = true });
        Game.Play(1);
        // Sidekicks add 2 to 10 ore and nothing to 3, which agrees with a fifth rounded down.
        Assert.Equal(
            ["x10+<color=#00ff00>2</color>", "x3", "x5"],
            new[] { CURRENCY_TYPE_ORE, CURRENCY_TYPE_PECULIARITY, Cookie }
                .Select(id => Cards.Single(card => card.Root.Item!.ID == id).Root.Count.Text));
        Assert.Equal("10% goes to your boss", Game.TextOf("Tribute"));

        PressAndCompare("Collect");
        Game.WatchVideo("Choice/Video");
        PressAndCompare("Take");
        // The 595 were merely counted and never put into the balance, so they are added here.
        Assert.Equal(600, Balance(Cookie) + 595);

        void PressAndCompare(string button)
        {
            // The cards are noted before the tap, because collecting changes them. Other kinds of
            // things are left out, as they have no currency balance.
            var shown = Cards.Select(card => card.Root.Item!).Where(item => item.Type == DropContentItemType.Currency).ToList();
            var before = shown.ConvertAll(item => Balance(item.ID));
            Tap(button);
            Assert.Equal(shown.Select(item => item.Count), shown.Select((item, index) => Balance(item.ID) - before[index]));
        }
    }

    [Fact]
    public void TheChestOpensThePileAndTheBonusRestsForAnHour()
    {
        Sleep(0.2);
        Game.Until(() => Game.IsShown(nameof(UIOnHookEntryView)), "the chest");
        Game.Play(1);
        Tap(nameof(UIOnHookEntryView), "Bonus");
        Game.WatchVideo("Choice/Video");
        Tap("Take");
        // Taking the bonus must leave the ordinary pile in place.
        Assert.True(Game.IsShown("Collect") && Idle.ShowEntryButonRedPoint());

        // 54 minutes are too few for the bonus to return; 6.6 more complete the hour.
        Sleep(0.9);
        Assert.False(Idle.EnableCollectExtendBonus());
        Sleep(0.11);
        // The speed is gold per minute, so a fresh bonus is worth two hours.
        Assert.Equal(Idle.GetGetGoldSpeed() * 120L, Store.goldCount_ExtendBonus);
        Assert.Equal("2/3 today", Game.TextOf("Bonus/SummonDesc_1"));
    }

    [Fact]
    public void ABonusThatTheServerHoldsUpCanBeLeftAndIsTakenLaterWithoutAnotherVideo()
    {
        Sleep(0.2);
        // With a boss set, taking the bonus depends on the server, whose refusal leaves the button
        // standing and the pile unpaid.
        LordProxy.GetInstance().LordMiniData = new() { hasLord = true, LordStage = 10150 };
        Game.Network.Overrides["lordturnin"] = TestNetwork.Refusal;
        Views.Open<UIOnHookAwardView>(new UIModel { ignorePopupQueue = true });
        Game.Play(1);
        Tap("Bonus");
        Game.WatchVideo("Choice/Video");
        Tap("Take");
        Assert.True(Game.IsShown("Take"));
        Game.Host.Press(Key.Escape);
        Game.Play(1);
        Assert.False(Views.PanelIsOpen<UIOnHookAwardView>());

        Game.Network.Overrides.Clear();
        Views.Open<UIOnHookAwardView>(new UIModel { ignorePopupQueue = true });
        Game.Play(1);
        Tap("Bonus");
        // No video is watched this time: the first one is remembered until the bonus is granted,
        // and then forgotten.
        Tap("Take");
        Assert.False(Idle.EnableCollectExtendBonus() || Idle.IsExtendBonusPaid);
    }

    /// <summary>
    /// Of 100 gold the boss gets 10 when the server confirms him, and nothing when it answers that
    /// he is no longer the lord. The bonus pile pays 110 for the same pot. Without an answer,
    /// nothing is paid and the pile stays full.
    /// </summary>
    [Theory]
    [InlineData(false, ApiResult.Success, 90)]
    [InlineData(false, LordResult.NotYourLord, 100)]
    [InlineData(true, LordResult.NotYourLord, 110)]
    [InlineData(false, null, 0)]
    public void ALordTakesHisShareAndSlavesAddThings(bool isBonus, int? answer, long kept)
    {
        LordProxy.GetInstance().LordMiniData = new() { hasLord = true, LordStage = 10150, slaves = 5 };
        Game.Network.Overrides["lordturnin"] = answer == null ? TestNetwork.Refusal : TestNetwork.Reply($"{{\"Result\":{answer}}}");
        Store.Accrued = Store.ExtendBonus = new IdlePot(100L, 0, [new(CURRENCY_TYPE_ORE, 7)]);
        var before = Balance(CURRENCY_TYPE_GOLD);
        bool? result = null;
        Action<Vector2, Action<bool>> collect = isBonus ? Idle.CollectAllOnHookAward_ExtendBonus : Idle.CollectAllOnHookAward;

        collect(default, isGranted => result = isGranted);
        // A second collect while the first still waits must be told false, or the same pot could
        // be paid twice.
        collect(default, Assert.False);
        Game.Until(() => result != null);

        Assert.Equal((answer != null, kept), (result, Balance(CURRENCY_TYPE_GOLD) - before));
        // Five sidekicks turn 7 ore into 8.
        Assert.Equal(answer != null ? 8 : 0, Balance(CURRENCY_TYPE_ORE));
        Assert.Equal(answer != null, (isBonus ? Store.ExtendBonus : Store.Accrued).Gold.IsZero);
    }

    [Fact]
    public void RollsFollowTheSpanAndCountsSaturate()
    {
        const int oneBreakCrystal = 12002;
        var pot = new IdlePot();
        // The span is 25 minutes and 59 seconds, and the odd seconds are dropped: 750 gold are 30
        // for each of 25 whole minutes, where counting the seconds would give about 779.
        new OnHookTableData(1, 2, 1, 3, 100, 0, [60, 0], [oneBreakCrystal, oneBreakCrystal]).Roll(pot, (25 * 60) + 59, 1.5f);
        // Adding 5 to the largest long must not wrap round, and the count handed out is capped at
        // the largest int. A negative amount leaves no entry, so ore is missing from the expected
        // list.
        pot.AddPropAward(Weapon, long.MaxValue);
        pot.AddPropAward(Weapon, 5);
        pot.AddPropAward(CURRENCY_TYPE_ORE, -1);

        Assert.Equal(750, (long)pot.Gold);
        Assert.Equal(
            [(CURRENCY_TYPE_BREAK_THROUGH_CRYSTAL, 25), (CURRENCY_TYPE_PECULIARITY, 6), (Weapon, int.MaxValue)],
            pot.Things().Select(thing => (thing.ID, thing.Count)));
    }

    [Theory]
    [InlineData(SystemIds.CastleTab, CURRENCY_TYPE_ORE)]
    [InlineData(SystemIds.Stronghold, CURRENCY_TYPE_SILVER_STAR)]
    public void IdlingPaysAFeaturesCurrencyByTheTimeItOpens(string systemId, int currency)
    {
        var pot = new IdlePot();
        // Takes the opening level from the table itself, so moving a feature to an earlier level
        // is tested against the drops of that level.
        var level = TableDatas.GetRow("system_open", systemId).Int("OpenPara0");
        OnHookSystemData.GetTableData(OnHookSystem.GetDropIDByLevel(level))!.Roll(pot, TimeHelper.SecondsPerHour, OperationData.One);
        Assert.True(pot.Props.GetValueOrDefault(currency) > 0);
    }

    [Fact]
    public void APauseAnnouncesTheFullPile()
    {
        Sleep(2);
        var messages = PauseNotifications.GetInstance().AddNotification(new NotificationBody()).Msgs;
        // The pile is full after twelve hours and two have passed, which leaves ten.
        Assert.Equal(10, messages.Single(message => message.title == "Your idle chest is full").timeSpan.TotalHours, 0.01);
    }

    private void Act(string what, int hours)
    {
        switch (what)
        {
            case "closed":
                Restart(hours);
                break;
            case "asleep":
                Sleep(hours);
                break;
            // Both move the clock without letting the game's own time pass, so the game cannot
            // tell a wrong clock from a suspended device.
            case "clock" or "suspended":
                SetClockOff(hours);
                break;
            case "zone":
                // Changes the local time alone; UTC stays as it was, and so should the pay.
                Game.Host.Clock.Zone = TimeZoneInfo.CreateCustomTimeZone("far", TimeSpan.FromHours(hours), "far", "far");
                break;
            case "summer":
                Game.Host.Clock.Zone = ZoneThatSpringsForwardTonight();
                break;
            // Handles "collect", and any unknown word as well.
            default:
                Collect();
                break;
        }
    }

    private static TimeZoneInfo ZoneThatSpringsForwardTonight()
    {
        // A fixed date rule takes a bare time of day, which has to lie on the first day of the
        // calendar.
        var two = DateTime.MinValue.AddHours(2);
        // Adds an hour from two o'clock on the night after the tests' noon. In the story that
        // falls within the ten closed hours, where local time advances eleven but ten are paid.
        var rule = TimeZoneInfo.AdjustmentRule.CreateAdjustmentRule(
            DateTime.MinValue,
            DateTime.MaxValue.Date,
            TimeSpan.FromHours(1),
            TimeZoneInfo.TransitionTime.CreateFixedDateRule(two, 3, 28),
            TimeZoneInfo.TransitionTime.CreateFixedDateRule(two, 10, 31));
        return TimeZoneInfo.CreateCustomTimeZone("summer", TimeSpan.Zero, "summer", "winter", "summer", [rule]);
    }

    private void Collect()
    {
        var before = Balance(CURRENCY_TYPE_GOLD);
        // Brings the pile up to the present first; otherwise the time since the last calculation
        // would be missed.
        Idle.CalculateOnHookAward();
        Idle.CollectAllOnHookAward(default, Assert.True);
        // The balance is read without playing on, so this works while no boss makes the payment
        // wait for the server.
        _paidMinutes += (Balance(CURRENCY_TYPE_GOLD) - before) / Idle.GetGetGoldSpeed().ToDouble();
    }
}
