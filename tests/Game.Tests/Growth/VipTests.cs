/*
 * Checks what paying brings: the 28-day card with its daily gifts, timed buffs in general, and
 * privilege levels with their boxes. GlobalBuffProxy keeps start and duration of a buff, VipProxy
 * counts the gifts that wait, and PrivilegeSystem turns payments into levels. Days pass through
 * Sleep, Restart or a shifted clock, and often a short Game.Play follows so that the game can
 * react before the counts are read.
 */
using static Game.Config.GameConstants;

namespace Game.Tests;

public sealed class VipTests : GrowthTest
{
    private static GlobalBuffProxy Buffs => GlobalBuffProxy.GetInstance();

    private static PrivilegeSystem Privileges => SystemsManager.GetInstance().PrivilegeSystem;

    [Fact]
    public void TheCardSwitchesOnDoubleSpeedAndItsGiftsAddUpUntilItsLastDay()
    {
        Unlock(SystemIds.VipCard, SystemIds.DoubleSpeed);
        var diamonds = Balance(CURRENCY_TYPE_DIAMOND);
        Tap(nameof(UIVipEntryView), "Buy", "Pay");
        Game.Play(2);
        Tap("Receive");
        Assert.Equal(diamonds + 100, Balance(CURRENCY_TYPE_DIAMOND));

        UIManagerExtension.CloseAllViewsWithoutDefaultMainViews();
        Game.Play(1);
        Tap(nameof(UIDoubleSpeedEntryView));
        var switched = Time.Scale;
        Tap(nameof(UIDoubleSpeedEntryView));
        // The first tap sets 1.5 and the second goes back to 1. No video was played, as the card
        // makes the speed free.
        Assert.Equal((1.5f, 1f, 0), (switched, Time.Scale, AdProxy.GetInstance().AllPlayTimes));

        Sleep(4 * 24);
        Assert.Equal(4, VipProxy.GetInstance().GetReceiveTimes());
        Restart(40 * 24);
        Game.Play(1);
        // A card gives 29 gifts, one on the day of purchase and one for each of 28 days. One was
        // received above, so 28 wait, however long the player stays away.
        Assert.Equal((false, 28), (VipProxy.IsRunning, VipProxy.GetInstance().GetReceiveTimes()));
    }

    [Fact]
    public void AnotherCardAddsItsGiftToThoseThatWait()
    {
        var card = VipProxy.GetInstance();
        BuyCard();
        Assert.Equal(1, card.GetReceiveTimes());
        Sleep(40 * 24);
        Game.Play(2);
        Assert.Equal((false, 29), (VipProxy.IsRunning, card.GetReceiveTimes()));
        BuyCard();
        // The 29 gifts of the ended card are kept and the new card adds its first.
        Assert.Equal(30, card.GetReceiveTimes());

        Sleep(3 * 24);
        BuyCard();
        // Three days add three gifts to the 30, and buying again adds none, since the gift of this
        // day is already waiting.
        Assert.Equal(33, card.GetReceiveTimes());
        card.Receive();
        BuyCard();
        // Receive has emptied the count, today's gift included, so the next purchase brings one.
        Assert.Equal(1, card.GetReceiveTimes());

        static void BuyCard() => Buffs.AddBuff(GlobalBuffType.Vip28Days, 28 * TimeHelper.SecondsPerDay);
    }

    [Fact]
    public void ACardBoughtWhileTheClockWasAheadBeginsOnceItIsRight()
    {
        const int DaysAhead = 20;
        SetClockOff(DaysAhead * 24);
        Buffs.AddBuff(GlobalBuffType.Vip28Days, 28 * TimeHelper.SecondsPerDay);
        VipProxy.GetInstance().Receive();
        SetClockOff((1 - DaysAhead) * 24);
        Sleep(24);
        Game.Play(2);
        // The start lay ahead of the clock. The card still counts its full 28 days, not more, and
        // the gift taken under the wrong clock does not use up one of them.
        Assert.Equal((28, 1), (Buffs.GetLeftDays(GlobalBuffType.Vip28Days), VipProxy.GetInstance().GetReceiveTimes()));
        Sleep(40 * 24);
        Game.Play(2);
        Assert.Equal(29, VipProxy.GetInstance().GetReceiveTimes());
    }

    [Fact]
    public void ARunningBuffIsExtendedWithItsFirstParametersAndAnEndedOneStartsAnew()
    {
        const GlobalBuffType Dice = GlobalBuffType.ManorVip_Dice;
        Buffs.AddBuff(Dice, 100, "first");
        Buffs.AddBuff(Dice, 100, "second");
        Assert.Equal((200, "first"), (Buffs.GetDurationTime(Dice), Buffs.GetBuffPara1(Dice)));

        // Moves the start back by more than the 200 seconds of duration, so the buff has ended
        // without any waiting.
        Buffs.Data.BuffDatas[(int)Dice].BuffStartTime -= 1000;
        Buffs.AddBuff(Dice, 100, "third");
        // Had it been extended, the first parameter would still be "first".
        Assert.Equal((100, "third"), (Buffs.GetLeftTime(Dice), Buffs.GetBuffPara1(Dice)));
    }

    [Fact]
    public void OneLargePurchaseClimbsSeveralLevelsWhoseBoxesWaitUntilMidnight()
    {
        Unlock(SystemIds.Privileges);
        var attack = Attack;
        Tap(nameof(UIPrivilegeEntryView), "SignIn", "OpenBox");
        MSG_PAY_RESULT_PRICE.Post(999);
        Game.Play(1);
        // Of 30 and 499 points, 350 go into the two levels climbed and 179 remain.
        Assert.Equal((2, 30 + 499 - 350, false), (Privileges.Level, Privileges.Exp, Privileges.CanSignIn()));
        Assert.Equal(1.08, (Attack / attack).ToDouble(), 3);
        // Box 0 was opened above, 1 and 2 were reached by the purchase, and 3 is out of reach.
        Assert.Equal([false, true, true, false], Enumerable.Range(0, 4).Select(Privileges.CanReceiveBox));

        // Thirteen hours carry the clock past midnight: the box of level 1 has lapsed, that of the
        // present level 2 can be taken, and signing in is possible again.
        Sleep(13);
        Assert.Equal([false, false, true, false], Enumerable.Range(0, 4).Select(Privileges.CanReceiveBox));
        Assert.True(Privileges.CanSignIn());
    }
}
