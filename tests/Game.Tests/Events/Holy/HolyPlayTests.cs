/*
 * Plays the holy feature through its views on a running game: a test grants currency or pieces,
 * opens a view, taps named elements and compares balances, draw state and visible views. The
 * constructor unlocks the systems first, and xUnit builds a new instance for each test, so no test
 * relies on another's progress. Between taps Game.Play lets the views catch up, and a view in the
 * way is closed before the next target is tapped.
 */
using Game.Events.Holy;
using static Game.Config.GameConstants;

namespace Game.Tests;

public sealed class HolyPlayTests : GrowthTest
{
    private const int Toasty = 3900006;
    private const int WelcomePack = 3900104;
    private const int WelcomeShelf = 3900002;

    public HolyPlayTests() =>
        Unlock(SystemIds.HolyRealm, SystemIds.HolyLevel, SystemIds.HolySummon, SystemIds.HolySpirits, SystemIds.HolyIllustrations);

    /// <summary>
    /// Looked up at each use, so checks after a restart read the runtime that is current then.
    /// </summary>
    private static HolyRuntime Holy => HolyRuntime.Current;

    [Fact]
    public void RewardedPiecesWakeASpiritThatRaisesAttackAndFightsFromItsSlot()
    {
        Enumerable.Range(101, 3).ToList().ForEach(hero => RoleProxy.GetInstance().AddOneRole(hero, false));
        Assert.Contains(WelcomeShelf, new UIChallengeFailedModel(1).FindShelves());
        Game.Play(1);
        // Measured once the heroes have joined and before the spirit wakes, so the later ratio of
        // 1.03 shows the spirit's 3% alone.
        var attack = Attack;
        DropSystem.GetInstance().Drop(WelcomePack, CurrencyObtainPass.商店);
        Views.Open<UIRoleInfoView>();
        Game.Play(1);
        Tap("Holy", "Tab3", $"Spirit{Toasty}", "Compose");
        Assert.Equal(1.03, (Attack / attack).ToDouble(), 3);
        Assert.False(new UIChallengeFailedModel(1).LacksMystics);

        Views.Close<UIMysticComposeView>();
        Views.Close<UIMysticDetailView>();
        Game.Play(1);
        Tap("Tab1", "Slot0", $"Candidate{Toasty}", "Confirm");
        var cast = false;
        Game.Restart();
        Assert.Equal(1.03, (Attack / attack).ToDouble(), 3);
        // Listens only after the restart, so the cast has to come from the restored slot; the |=
        // keeps the flag set when other skills follow.
        MSG_SKILL_DAMAGE.Listen(SingletonManager.UserScope, (skill, _) => cast |= skill == Toasty);
        Game.Until(() => cast, "the spirit's skill");

        Holy.SetPresence(0, 0);
        Assert.True(Holy.HaveCandidates());
    }

    [Fact]
    public void TheFreeEggIsGrantedThoughThePlayerLeavesAndComesBackNextDay()
    {
        Views.Open<UIHolyMainView>();
        Game.Play(1);
        // Moving to Tab1 straight after the summon leaves before its result can show; the pieces
        // must arrive all the same.
        Tap("Tab2", "Summon1", "Tab1");
        Game.Play(4);
        Assert.False(Game.IsShown(nameof(UIHolySummonResultView)));
        Assert.True(Holy.mystics.Sum(mystic => mystic.piece) > 0);

        Tap("Tab2", "Summon1");
        Assert.True(Game.IsShown(nameof(UILackView)));
        Restart(24);
        Game.Play(1);
        Assert.True(Holy.draw.isFreeDraw);
    }

    [Fact]
    public void TheResultHatchesAgainAndItsPiecesOpenTheirTips()
    {
        // Pays for exactly two tens: 20 - 10 - 10 = 0, while 20 eggs at 10 points each give the
        // score of 200.
        Give(CURRENCY_TYPE_HOLY_2, 20);
        UIManagerExtension.InterfaceJumpFunction(SystemIds.HolySummon);
        Game.Play(1);
        Tap("Summon10");
        Game.Play(5);
        Tap("Again10");
        Game.Play(5);
        Assert.Equal((0L, 200L), (Balance(CURRENCY_TYPE_HOLY_2), HolyDraw.Score));

        Tap("Pieces/ItemCard", "Detail");
        Assert.True(Game.IsShown(nameof(UIMysticPreviewView)));
    }

    [Fact]
    public void TheScoreTrackStartsOverWithItsSurplus()
    {
        Give(CURRENCY_TYPE_HOLY_SUMMON_SCORE, 625);
        Views.Open<UIHolySummonView>();
        Game.Play(1);
        // Stop 4 is tapped twice to show that it pays once. Claiming the remaining four completes
        // the round, which takes 600 of the 625 points, leaves 25 and makes stop 4 claimable
        // again.
        foreach (var stop in new[] { 4, 4, 0, 1, 2, 3 })
        {
            Tap($"Stop{stop}/Prize");
            Views.Close<UIInfoDropRewardView>();
            Game.Play(0.6);
        }

        Assert.Equal((25L, 8L, 5), (HolyDraw.Score, Balance(CURRENCY_TYPE_HOLY_2), Holy.mystics.Sum(mystic => mystic.piece)));
        Assert.False(Holy.draw.IsClaimed(4));
        Assert.Equal(0.1, Holy.draw.TrackShare, 3);
    }

    [Fact]
    public void TheCardOpensTheWishAndItsGiftsWaitBeyondItsEnd()
    {
        Views.Open<UIHolySummonView>();
        Game.Play(1);
        Assert.False(Game.IsShown("Wish"));
        Tap("Vip", "Buy");
        PlayMoneyTill.GetInstance().Pay();
        Game.Until(() => HolyVipProxy.IsRunning, "the card");
        Game.Play(1);
        Assert.Equal((5, true), (Balance(CURRENCY_TYPE_HOLY_2), Game.IsShown(nameof(UIInfoDropRewardView))));
        Views.Close<UIInfoDropRewardView>();
        Game.Play(1);
        Tap("HolyVip/Receive");
        Assert.Equal(5 + 3, Balance(CURRENCY_TYPE_HOLY_2));
        Views.Close<UIInfoDropRewardView>();
        Views.Close<UIHolyVipView>();
        Game.Play(1);
        Tap("Wish", $"Candidate{Toasty}", "Confirm");

        // Forty days exceed both expected counts, so the waiting gifts must stop at 28 and 29
        // instead of growing with each day away.
        Restart(40 * 24);
        Game.Play(1);
        var gifts = HolyVipProxy.GetInstance();
        Assert.Equal((28, 29, Toasty), (gifts.buff14.GetReceiveTimes(), gifts.buff15.GetReceiveTimes(), Holy.draw.wishPieceId));
    }
}
