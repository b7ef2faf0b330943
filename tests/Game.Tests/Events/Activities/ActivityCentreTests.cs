/*
 * Checks two offers of the activity centre against a booted game: a ladder of prizes climbed by
 * days with a purchase, and a row of a hundred daily gifts with an extra one for payers. Each test
 * boots its own TestGame, posts messages or taps widgets, moves the clock, and then reads the
 * outcome from the rules, the store and the wallet. The properties fetch the singletons on each
 * use, so a test keeps no instance between steps.
 */
using Game.Events.Activities;

namespace Game.Tests;

public sealed class ActivityCentreTests
{
    private const int Gift = 20;

    private static ActivityRechargeSystem Rules => ActivityRechargeSystem.GetInstance();

    private static ActivityAccrualRechargeProxy Store => ActivityAccrualRechargeProxy.GetInstance();

    private static long Diamonds => Wallet.GetNumber(GameConstants.CURRENCY_TYPE_DIAMOND);

    private static IEnumerable<string> SignIns(TestGame game) =>
        game.Events.Where(sent => sent.Name == "Signin").Select(sent => $"{sent}");

    /// <summary>
    /// Purchases are counted by day, not by message. One made before the system is unlocked leaves
    /// the count at -1, so the unlock has to come before those that matter.
    /// </summary>
    [Fact]
    public void DaysWithAPurchaseOpenTheLadderWhileItPlaysAndANewRunStartsOver()
    {
        using var game = TestGame.Boot();
        MSG_RECHARGE_SUCCESS.Post("rookie_pass");
        Assert.Equal((-1, false), (Store.RechargeDaysCount, Rules.IsExistRedpoint_All()));

        game.Unlock(SystemIds.Activities);
        MSG_RECHARGE_SUCCESS.Post("rookie_pass");
        // Two purchases on the first day and one on the next make 2, not 3.
        MSG_RECHARGE_SUCCESS.Post("rookie_pass");
        game.Skip(TimeSpan.FromDays(1));
        game.Play(1);
        MSG_RECHARGE_SUCCESS.Post("rookie_pass");
        Assert.Equal(2, Store.RechargeDaysCount);

        UIManager.GetInstance().Open<UIActivityCenterView>();
        game.Play(1);
        game.Tap("Recharge/Take");
        // Collect is tried on every row, including the one just taken and those out of reach; only
        // steps 1 and 2 end up collected, matching the two days.
        foreach (var step in Rows<ActivityAccrualRechargeTableData>.All)
        {
            Rules.Collect(step);
        }

        Assert.Equal([1, 2], Store.Data.CollectedIDs);
        Assert.False(Rules.IsExistRedpoint_All());

        game.Skip(TimeSpan.FromDays(14));
        game.Play(2);
        Assert.Equal((0, 0, true), (Store.RechargeDaysCount, Store.Data.CollectedIDs.Count(), Rules.IsExistRedpoint_All()));
    }

    [Fact]
    public void TheHundredGiftsAreShutAndOnceOpenPayEveryDayThatHasCome()
    {
        using var game = TestGame.Boot();
        game.Skip(TimeSpan.FromDays(2));
        game.Play(1);
        var diamonds = Diamonds;
        // The offer is still shut here, so this call must leave the count at 0.
        Rules.SendHundredDayRewards();
        Assert.Equal((false, 0), (Rules.IsHundredDayAwardOpening(), Store.CollectedCount_hundredDayReward));

        Rules.OffersHundredDays = true;
        UIManager.GetInstance().Open<UIActivityCenterView>();
        game.Play(1);
        game.Tap("HundredDays/Collect");
        // The tap has already collected, so this second call must add nothing: the first day and
        // the two skipped make 3 gifts, or 3 * 20 = 60 diamonds.
        Rules.SendHundredDayRewards();
        Assert.Equal((3, 3 * Gift), (Store.CollectedCount_hundredDayReward, Diamonds - diamonds));
        Assert.Equal(["Signin Signin_open=1 signin_day=0", "Signin Signin_open=0 signin_day=3"], SignIns(game));

        // More days pass than there are gifts, so the count has to stop at TotalDays.
        game.Skip(TimeSpan.FromDays(200));
        game.Play(1);
        Rules.SendHundredDayRewards();
        Assert.Equal(ActivityRechargeSystem.TotalDays, Store.CollectedCount_hundredDayReward);
    }

    [Fact]
    public void TheExtraGiftIsForThoseWhoHavePaidToday()
    {
        using var game = TestGame.Boot();
        Rules.OffersHundredDays = true;
        AskForIt();
        Assert.False(Rules.IsHundredDayExtraAwardCollected());
        game.Tap("UIInfoConfirmView/Cancel");

        // The server reads of the payment in the save that follows it.
        Player.GetInstance().Data.RechargeData.Add(new RechargeData("1", "rookie_pass", 99, TimeHelper.GetTimeStamp_UTC()));
        RTSManager.GetInstance().SaveToServer();
        game.Play(5);
        var diamonds = Diamonds;
        // Asked twice after the payment, the extra gift is paid and logged once; the earlier
        // request, before the payment, left no event.
        AskForIt();
        AskForIt();
        Assert.Equal((true, Gift), (Rules.IsHundredDayExtraAwardCollected(), Diamonds - diamonds));
        Assert.Equal(["Signin Signin_open=0 signin_day=0"], SignIns(game));

        game.Skip(TimeSpan.FromDays(1));
        AskForIt();
        Assert.False(Rules.IsHundredDayExtraAwardCollected());

        void AskForIt()
        {
            Rules.OnClickCollectExtraAwardButton();
            game.Play(2);
        }
    }
}
