/*
 * Checks the holy rules directly on the runtime, without views: tree levels, spirit growth,
 * synergies, draws, skill rotation and loading. The tests set balances or piece counts, call an
 * operation and compare the text it returns, where an empty text means success and any other names
 * the refusal. Each test has its own light game, which Dispose ends.
 */
using Game.Events.Holy;
using static Game.Config.GameConstants;

namespace Game.Tests;

public sealed class HolyRuleTests : IDisposable
{
    private const int Bongo = 3900001;
    private const int Wisp = 3900002;
    private const int Echo = 3900003;
    private const int Ember = 3900009;
    private const int JungleChatter = 1;

    private readonly TestGame _game = TestGame.Light();

    private static HolyRuntime Holy => HolyRuntime.Current;

    public void Dispose() => _game.Dispose();

    [Fact]
    public void ALevelTakesBothPricesOrNothing()
    {
        // Emptied so that one of the two prices is missing: the refusal must name the diamonds and
        // leave the 10 of the other currency untouched. With 5 diamonds both are paid and both
        // balances end at 0.
        Wallet.ResetValue(CURRENCY_TYPE_DIAMOND);
        Give(CURRENCY_TYPE_HOLY_1, 10);
        Assert.Equal(("not enough coin", CURRENCY_TYPE_DIAMOND), (Holy.LevelUp(), Holy.GetLevelUpLackCoinType()));
        Assert.Equal(10, Wallet.GetNumber(CURRENCY_TYPE_HOLY_1));

        Give(CURRENCY_TYPE_DIAMOND, 5);
        Assert.Equal("", Holy.LevelUp());
        Assert.Equal((2, 0L, 0L), (Holy.holyLevel, Wallet.GetNumber(CURRENCY_TYPE_HOLY_1), Wallet.GetNumber(CURRENCY_TYPE_DIAMOND)));
    }

    [Fact]
    public void EveryStepOfTheTreeCountsOneLevelAndRaisesItsBonusUpToTheLast()
    {
        Give(CURRENCY_TYPE_HOLY_1, 100_000);
        Give(CURRENCY_TYPE_DIAMOND, 100_000);
        // Levels are raised until full, then a stage is tried. Either step must add exactly one to
        // accHolyLevel, and the funds have to outlast the whole tree, or a refusal would break the
        // loop's assertion.
        while (!(Holy.fullLevel && Holy.fullStage))
        {
            var (level, bonus) = (Holy.accHolyLevel, Holy.properties[0].Value);
            Assert.Equal("", Holy.fullLevel ? Holy.StageUp() : Holy.LevelUp());
            Assert.Equal(level + 1, Holy.accHolyLevel);
            Assert.True(Holy.properties[0].Value > bonus);
        }

        Assert.Equal(("full level", "full stage"), (Holy.LevelUp(), Holy.StageUp()));
        Assert.Equal([0, 1, 3, 5, 0], Enumerable.Range(0, 5).Select(Holy.GetSlotUnlockStage));
    }

    [Fact]
    public void ASpiritGrowsFromItsPiecesToThePreviewedEnd()
    {
        var bongo = Holy.GetMystic(Bongo)!;
        // One piece short of the price of ten, so composing is refused; the tenth piece makes it
        // succeed and is used up with the rest.
        bongo.piece = 9;
        Assert.Equal(("not enough piece", "not composed", 0), (bongo.Compose(), bongo.LevelUp(), Holy.GetSkillLevel(Bongo)));
        bongo.piece++;
        Assert.Equal(("", 0, "already composed"), (bongo.Compose(), bongo.piece, bongo.Compose()));

        while (!bongo.IsFullyGrown)
        {
            // Exactly the next price, so a remainder of 0 proves that the step took neither more
            // nor less.
            bongo.piece = bongo.NextPrice;
            Assert.Equal(("", 0), (bongo.fullLevel ? bongo.StarUp() : bongo.LevelUp(), bongo.piece));
            // Integer division: accLevel 4 still gives skill level 1, accLevel 5 gives 2.
            Assert.Equal((bongo.accLevel / 5) + 1, Holy.GetSkillLevel(Bongo));
        }

        Assert.Equal(bongo.fullStarLevelProperties, bongo.properties);
        Assert.Equal(("full level", "full star"), (bongo.LevelUp(), bongo.StarUp()));
    }

    [Fact]
    public void ASynergyRisesOnlyToTheStarsOfItsWeakerSpirit()
    {
        var bongo = Wake(Bongo);
        Assert.Equal("not composed", Holy.synergy.CanStarUp(JungleChatter));
        var echo = Wake(Echo);
        // Two woken spirits only make the synergy available; it adds nothing until it is starred
        // itself.
        Assert.Empty(Holy.synergy.GetTotalProperties());
        Assert.True(Holy.ShowHolyIllustrationReddot());

        Holy.synergy.StarUp(JungleChatter);
        // One spirit's star is not enough for the next synergy star; the red dot returns only when
        // the other has caught up.
        bongo.StarUp();
        Assert.False(Holy.ShowHolyIllustrationReddot());
        echo.StarUp();
        Assert.True(Holy.ShowHolyIllustrationReddot());
        Assert.Equal([0.01f, 0.005f, 0.01f], Holy.synergy.GetTotalProperties().Select(bonus => bonus.Value));
    }

    [Fact]
    public void TheFirstTenBeginWithAWholeEpicAndEveryTenHoldAGoodFind()
    {
        // Covers 100 tens at 10 each, the first one and 99 in the loop, so DrawXPieces must take
        // nothing from it. The single draw that stays possible at the end fits the unused free
        // draw.
        Give(CURRENCY_TYPE_HOLY_2, 1000);
        Holy.draw.DrawXPieces(3);
        var first = Holy.draw.Draw10Pieces()[0];
        Assert.Equal((4, 10L), (Holy.GetMystic(first.ID)!.inherent, first.Count));
        for (var round = 1; round < 100; round++)
        {
            var pieces = Holy.draw.Draw10Pieces();
            Assert.Equal(10, pieces.Count);
            Assert.Contains(pieces, piece => Holy.GetMystic(piece.ID)!.inherent >= 4 && piece.Count >= 3);
        }

        Assert.False(Holy.draw.CanDraw10());
        Assert.True(Holy.draw.CanDraw1());
    }

    /// <summary>
    /// Unwished, Wisp holds 1/3 of the bundle. A share of 4/6 means its weight counts fourfold: 4 /
    /// (4 + 2) instead of 1 / (1 + 2). Ember is not in the bundle, so wishing for it changes
    /// nothing.
    /// </summary>
    [Theory]
    [InlineData(Wisp, 4 / 6.0)]
    [InlineData(Ember, 1 / 3.0)]
    public void AWishWeighsOnlyInABundleThatHoldsIt(int wish, double share)
    {
        // Over 6000 draws the share's standard deviation is about 0.006, so a tolerance of 0.03
        // leaves nearly five of them against chance failures.
        const int draws = 6000;
        var bundle = Rows<HolyBundleRow>.Get(1);
        var hits = Enumerable.Range(0, draws).Count(_ => HolyDrawTable.DrawPieceId(bundle, wish) == Wisp);
        Assert.Equal(share, (double)hits / draws, tolerance: 0.03);
    }

    [Fact]
    public void TheRotationWrapsAndStartsOverWithEveryRunWhileEnabled()
    {
        var caster = HolyProxy.GetInstance().SkillCaster;
        caster.SetSkills([-1, 301, 302]);
        caster.Enable();
        // The tuple is evaluated from left to right, so Offset is read after Take. The next Take
        // goes on from there and gives 302 although 301 is offered too; the episode message sends
        // the rotation back to 301.
        Assert.Equal((302, 2), (caster.Take([302]), caster.Offset));
        Assert.Equal(302, caster.Take([301, 302]));
        MSG_EPISODE_UPDATE.Post(10101, 0);
        Assert.Equal(301, caster.Take([301, 302]));
        caster.Disable();
        Assert.False(caster.Valid);
    }

    [Fact]
    public void ALoadKeepsTheRecordOfASpiritThatLeftTheTableAndAddsNewOnes()
    {
        var store = HolyProxy.GetInstance();
        // Overwrites Bongo's record with an id the table lacks. Loading must keep that record in
        // place and append a new one for Bongo at the end.
        store.Data.AllMystic[0].Id = 7;
        store.OnFinished();
        Assert.Equal((7, Bongo), (store.Data.AllMystic[0].Id, store.Data.AllMystic.Last().Id));
        Assert.Null(Holy.GetMystic(7));
    }

    /// <summary>
    /// Composes a spirit with pieces to spare: 100 minus the price of ten leaves 90 for later
    /// stars.
    /// </summary>
    private static MysticMember Wake(int id)
    {
        var mystic = Holy.GetMystic(id)!;
        mystic.piece = 100;
        mystic.Compose();
        return mystic;
    }
}
