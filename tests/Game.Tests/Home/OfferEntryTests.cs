/*
 * Moves the game through unlocks, purchases and clock jumps and checks when a shop entry is shown,
 * lit or counting down, and what a tap on it opens. Most tests are tables of steps run in order on
 * one game, so a step relies on what earlier ones left behind. Buy asks for a package and pays for
 * it at the till. ClearTheStreet runs between steps so that an open view does not hide the next
 * result.
 */
using Game.Debug;

namespace Game.Tests;

/// <summary>The entries that come and go with what the shop has to offer.</summary>
public sealed class OfferEntryTests : HomeTest
{
    private const int Week = TimeHelper.SecondsPerWeek;
    private const int Day = TimeHelper.SecondsPerDay;
    private const int FirstPackageLevel = 48;

    private static ShopSystem Shop => ShopSystem.GetInstance();

    [Fact]
    public void TheClubIsOfferedToStrangersAndCountsDownOnlyAMembersLastWeek()
    {
        (AdVipType? Kind, long SecondsLeft, string? Opens)[] cases =
        [
            (null, 0, nameof(UIShopShelfPopupView)),
            (AdVipType.TimeLimited, Week, nameof(UIAdVipPopupView)),
            (AdVipType.TimeLimited, Week + 1, null),
            (AdVipType.Forever, 0, null),
        ];
        var entry = Entry<UIAdVipEntryView>();
        Unlock(SystemIds.AdRemoval);
        // Exactly one week left still shows the entry, and one second more hides it. A Forever
        // member has 0 seconds left and yet sees nothing, so the kind has to be looked at before
        // the time. The stranger comes first because the later cases write a membership into the
        // same proxy.
        foreach (var (kind, secondsLeft, opens) in cases)
        {
            if (kind != null)
            {
                AdProxy.GetInstance().ModifyVipTime(kind.Value, TimeHelper.GetTimeStamp(), secondsLeft);
            }

            entry.Refresh();
            Assert.Equal(opens != null, entry.IsShown);
            if (opens != null)
            {
                // A stranger sees the entry without a countdown, so the text is expected only when
                // a kind was set.
                Assert.Equal(kind != null, CountsDown(entry, secondsLeft));
                Game.Play(0.5);
                Tap(entry);
                Assert.True(Views.PanelIsOpen(opens));
                ClearTheStreet();
            }
        }
    }

    [Fact]
    public void TheDailyLadderCallsForItsFreeGiftForItsChestAndAgainTheNextDay()
    {
        var ladder = ChargeDaySystem.GetInstance();
        // The steps build on each other: the unlock lights the dot for the free gift, taking
        // package 0 puts it out, enough coins light it for the chest, receiving that puts it out,
        // and the next day lights it again.
        AssertDots<UIChargeDayEntryView>(
            (() => Unlock(SystemIds.DailyRecharge), true),
            (() => ladder.BuyPackage(0), false),
            (() => Wallet.Gain(ChargeDaySystem.Coin, ladder.PACKAGE_NEED_COIN, default), true),
            (() => ladder.ReceivePackage(), false),
            (() => Game.Skip(TimeSpan.FromDays(1)), true));
    }

    [Fact]
    public void BuyingTheStarterPackTakesItsEntryAwayAndLightsTheWelcomeGiftUntilThatIsClaimed()
    {
        (Action Step, bool Starter, bool Gift, bool IsLit)[] steps =
        [
            (() => Unlock(SystemIds.FirstRecharge), false, true, false),
            (() => Unlock(SystemIds.SeasonPass), true, true, false),
            (() => Buy(ShopSystem.FirstPurchaseGift_GoodsID), false, true, true),
            (FirstRechargeGift.Claim, false, false, false),
        ];
        // The first unlock brings the gift entry alone, and the season pass adds the starter
        // entry. The purchase removes the starter and lights the gift, and the claim removes the
        // gift as well.
        foreach (var (step, starter, gift, isLit) in steps)
        {
            step();
            ClearTheStreet();
            Assert.Equal(
                (starter, gift, isLit),
                (Entry<UIFirstPurchaseEntryView>().IsShown, Entry<UIFirstPurchaseEntryNewView>().IsShown,
                    Game.IsShown("UIFirstPurchaseEntryNewView/Dot")));
        }
    }

    [Fact]
    public void TheWelcomeGiftShowsItselfOnceADayUnlessThePlayerHasLookedAlready()
    {
        var entry = Entry<UIFirstPurchaseEntryNewView>();
        var openings = 0;
        Views.OnViewOpen.Add(name => openings += name == nameof(UIFirstPurchaseGiftpackageNewView) ? 1 : 0);
        Unlock(SystemIds.FirstRecharge);
        // Both tests that wait for a pop-up to come by itself unmute the story teller beforehand.
        StoryTeller.GetInstance().IsMuted = false;

        // The last two are a clock that is a year ahead, and the right one again.
        (int Days, bool LooksFirst, int Openings)[] visits =
            [(1, false, 1), (0, false, 0), (1, true, 1), (1, false, 1), (365, false, 1), (-365, false, 1)];
        // A new day brings one opening and a second visit on the same day none. On the third visit
        // the player's own tap is the one opening, so an automatic one on top would make 2. Going
        // back 365 days opens it too, so the stored day must be compared for being different, not
        // for being earlier.
        foreach (var (days, looksFirst, expected) in visits)
        {
            // The counter starts again for each visit, before the clock moves, so that openings
            // caused by the skip are counted too.
            openings = 0;
            Game.Skip(TimeSpan.FromDays(days));
            if (looksFirst)
            {
                Tap(entry);
            }

            Views.Open<UISystemEntrancesView>();
            LetEveryPopUpPass();
            Assert.Equal(expected, openings);
        }
    }

    [Fact]
    public void ALevelPackagePopsUpOnceAndItsEntryLeavesWithItsTime()
    {
        var entry = Entry<UILevelPackageEntryView>();
        var openings = 0;
        Views.OnViewOpen.Add(name => openings += name == nameof(UIShopShelfPopupView) ? 1 : 0);
        Game.Skip(TimeSpan.FromHours(1));
        // Passing level 46 is not enough; the package comes once level 47 is passed and the player
        // stands at 48.
        PassLevels(FirstPackageLevel - 2);
        Assert.False(entry.IsShown);

        StoryTeller.GetInstance().IsMuted = false;
        FastForward.PastLevel(FirstPackageLevel - 1);
        Game.Until(() => openings > 0, "the package");
        PassLevels(FirstPackageLevel - 1);
        Assert.Equal((1, true), (openings, entry.IsShown));

        Tap(entry);
        // One opening was the pop-up and the second is the tap just made, so the package did not
        // pop up again in between.
        Assert.Equal(2, openings);

        Game.Skip(TimeSpan.FromHours(12));
        ClearTheStreet();
        Assert.False(entry.IsShown);
    }

    [Fact]
    public void TheWeekGiftCountsDownItsSaleAndBringsItsPackagesBackUntilTheyAreBought()
    {
        var entry = Entry<UIWeekGiftEntryView>();
        Unlock(SystemIds.ShopPackages, SystemIds.DailyRecharge);
        // Days are counted from the start of the coming week, so the skips below lead forward
        // whatever day the test runs on.
        var monday = TimeHelper.GetTimeStamp_WeekZero() + Week;
        (int Day, bool IsShown)[] mornings = [(1, false), (2, true), (3, true), (4, false), (9, true)];
        foreach (var (day, isShown) in mornings)
        {
            // The skip is the distance from now to 90 seconds into the wanted day, so time that
            // passed in earlier rounds does not add up.
            Game.Skip(TimeSpan.FromSeconds(monday + day * Day + 90 - TimeHelper.GetTimeStamp()));
            ClearTheStreet();
            Assert.Equal(isShown, entry.IsShown);
            if (isShown)
            {
                // The sale ends as day 4 of the week begins. For day 9 that is 9 % 7 = 2, so two
                // days less 91 seconds are left: the 90 of the skip and one more.
                Assert.True(CountsDown(entry, (4 - day % 7) * Day - 91));
                Tap(entry);
                Assert.True(Views.PanelIsOpen<UIPopUpPackageView>());
            }
        }

        PlayMoneyTill.GetInstance().AddPocketMoney(2000);
        // It is still day 9, on which the entry was just shown, so its leaving can come only from
        // these purchases.
        Array.ForEach([200221810, 200221811, 200221812], Buy);
        ClearTheStreet();
        Assert.False(entry.IsShown);
    }

    private static bool CountsDown(EntranceEntry entry, long seconds) =>
        entry.Button.TimeLeft.Text.Contains(TimeHelper.GeneralTimeFormat_2Parts(seconds));

    private void Buy(int packageID)
    {
        // The request comes first and the till is paid after it; the callback checks the outcome
        // the shop reports.
        Shop.Buy(-1, packageID, (_, isBought) => Assert.True(isBought));
        PlayMoneyTill.GetInstance().Pay();
        ClearTheStreet();
    }

    /// <summary>
    /// Clears what is open, then gives the next pop-up a limited time to appear. The result of the
    /// wait is not needed, as the loop condition asks the same question, and it ends when a wait
    /// passes with the main view still free.
    /// </summary>
    private void LetEveryPopUpPass()
    {
        do
        {
            ClearTheStreet();
            Game.Host.RunUntil(() => !Views.IsAtMainViewScene(), 2);
        }
        while (!Views.IsAtMainViewScene());
    }
}
