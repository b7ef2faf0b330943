/*
 * Checks the lottery in which eggs hatch into role pieces, jokers or crystals. A draw is started
 * by the screen or by Start, hatches for a few seconds of game time and then opens the reward
 * window. Free and paid draws are settled at the end of the hatching, video draws at its start,
 * and the tests look at Winnings and the egg balance on either side of that moment.
 */
namespace Game.Tests;

public sealed class LotteryTests : RoleScreenTest
{
    private const int Eggs = RolePieceLottery.Ticket;

    private static RolePieceLottery Lottery => RolePieceLottery.GetInstance();

    /// <summary>
    /// Adds up the pieces of all roles and both other kinds of prize, so a draw shows up here
    /// whatever it wins. It is read afresh at each use.
    /// </summary>
    private static long Winnings => Roles.tableDatas.roleTableDatas.Keys.Sum(Store.GetRolePiece) + Balance(Jokers) + Balance(Crystals);

    [Fact]
    public void TheFreeDrawHatchesEvenWhenTheScreenIsLeft_AndThenCostsAnEgg()
    {
        Open<UIRolePieceLotteryView>();
        // The screen is closed while the egg is still hatching, so the prize has to arrive without
        // it.
        Tap("Once", "UIRolePieceLotteryView/Close");
        Assert.Equal((false, true), (RolePieceLottery.HasFree, Lottery.IsHatching));

        Game.Until(Views.PanelIsOpen<UIInfoDropRewardView>, "the prize", limitSeconds: 3);
        Assert.True(Winnings > 0);

        Views.Close<UIInfoDropRewardView>();
        Open<UIRolePieceLotteryView>();
        Assert.StartsWith("Free again in", Game.TextOf("NextFree"));
        Tap("Once");
        Assert.True(Views.PanelIsOpen<UILackView>());
        Assert.False(Lottery.IsHatching);
    }

    [Fact]
    public void TenEggsBuyTenDraws_AndASecondTapBuysNone()
    {
        Give(Eggs, 20);

        Lottery.Start(LotteryDraw.Ten);
        Lottery.Start(LotteryDraw.Ten);
        Game.Play(4);

        // The second start falls into the running draw and is ignored, so 20 - 10 eggs remain. A
        // paid draw leaves the free one untouched.
        Assert.Equal((10, true), (Balance(Eggs), RolePieceLottery.HasFree));
        Assert.True(Winnings >= 10);
    }

    [Fact]
    public void EggsThatAreGoneWhenTheDrawEndsWinNothing()
    {
        Give(Eggs, 10);
        Lottery.Start(LotteryDraw.Ten);

        // The price is taken when the hatching ends. With 9 eggs left the ten draws cannot be
        // paid, so nothing is won and the 9 stay.
        Wallet.TrySpend(Eggs, 1, CurrencyObtainPass.Default);
        Game.Play(4);

        Assert.Equal((0, 9), (Winnings, Balance(Eggs)));
        Assert.True(Views.PanelIsOpen<UILackView>());
    }

    [Fact]
    public void TheVideoButtonHatchesEggsTwiceADay()
    {
        var view = Open<UIRolePieceLotteryView>();

        for (var gift = 0; gift < 2; gift++)
        {
            Game.WatchVideo("UIRolePieceLotteryView/Video");
            Game.Until(Views.PanelIsOpen<UIInfoDropRewardView>, "the prize", limitSeconds: 3);
            Views.Close<UIInfoDropRewardView>();
            Game.Skip(TimeSpan.FromMinutes(1));
        }

        Assert.True(Winnings >= 2 * RolePieceLottery.CountOf(LotteryDraw.Video));
        Assert.Equal((false, true), (view.Ui.Video.Interactable, RolePieceLottery.HasFree));
    }

    [Fact]
    public void AWatchedVideoHasPaidOutBeforeItsEggsHatch()
    {
        Lottery.Start(LotteryDraw.Video);
        // Read before any time passes: the video's prizes are already booked, and the hatching
        // that follows only shows them.
        var won = Winnings;
        Game.Play(4);

        Assert.True(won >= RolePieceLottery.CountOf(LotteryDraw.Video));
        Assert.Equal((won, true), (Winnings, Views.PanelIsOpen<UIInfoDropRewardView>()));
    }

    [Fact]
    public void AVideoThatEndsDuringAPaidDrawDoesNotMakeThatDrawFree()
    {
        Give(Eggs, 10);

        Lottery.Start(LotteryDraw.Ten);
        Game.Play(1);
        Lottery.Start(LotteryDraw.Video);
        // Taken after the video has paid, so the ten draws still under way have to add at least 10
        // of their own.
        var fromTheVideo = Winnings;
        Game.Play(4);

        Assert.Equal(0, Balance(Eggs));
        Assert.True(Winnings >= fromTheVideo + 10);
    }

    [Fact]
    public void TheBigMapLeadsToTheLottery()
    {
        Unlock(SystemIds.BigMapTab, SystemIds.RolePieceLottery);
        MSG_UI_SWITCH_MAIN_TOGGLE.Post((int)MainTab.BigMap, null);
        Game.Play(1);
        var enter = Game.Host.Require<Widget>($"{nameof(UIRolePieceLotteryEntryView)}/Enter");
        var list = enter.GetAbove<ScrollView>()!;
        // The entry is scrolled into view first, since the tap goes to its place on the screen.
        list.Offset = list.OffsetCentering(enter);
        Game.Play(0.2);

        Game.Host.Tap(enter);
        Game.Play(0.6);

        Assert.True(Views.PanelIsOpen<UIRolePieceLotteryView>());
    }
}
