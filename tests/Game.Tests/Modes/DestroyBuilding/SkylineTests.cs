/*
 * Tests the daily damage trial: a run played through the screens with its record, chests and rank,
 * then single rules checked more directly. Server refusals stand for an unknown rank, and restarts
 * or a sleep move the clock to the next day or week.
 */
using Game.Modes.DestroyBuilding;
using static Game.Config.GameConstants;

namespace Game.Tests;

public sealed class SkylineTests : ContestTest
{
    private static DestroyBuildingSystem Trial => DestroyBuildingSystem.GetInstance();

    [Fact]
    public void ARunSetsTheDaysBestWhichOpensEachChestOnceAndIsGoneAWeekLater()
    {
        PlayAtLevel(104);
        Assert.True(UICastleViewRedPointHelper.DestroyBuildingHasPoint());
        EnterBanner(nameof(UIDestroyBuildingEntryView), SystemIds.DestroyBuilding);
        Assert.False(UICastleViewRedPointHelper.DestroyBuildingHasPoint());

        Tap("EnterBtn");
        Game.Until(Views.PanelIsOpen<UIDestroyBuildingResultView>);
        Game.Play(1);
        Assert.Equal(Trial.RankText, Game.TextOf("Standing/Rank"));
        Tap("Confirm");
        Game.Until(() => Battlefield.Level?.LevelType == LEVEL_TYPE_MAIN);
        Game.Play(1);
        Assert.Equal(nameof(UIBigMapView), Views.GetPanelView<UIMainView>().Dock.Current?.Row.View);

        var (chests, diamonds) = (SkyLineInfo.Today.Chests(), Balance(CURRENCY_TYPE_DIAMOND));
        Assert.True(Trial.GetHighestDamage() >= chests[0].Damage && Trial.GetCurData().curRank >= 0);
        Tap("Chest1/Card");
        Assert.Equal(diamonds + 15, Balance(CURRENCY_TYPE_DIAMOND));
        // A restart on the same day must still know that the first chest was opened, so it yields
        // no second reward.
        Restart(hoursAway: 0);
        Assert.Null(Trial.GetReword(chests[0]));
        Assert.Null(Trial.GetReword(chests[^1]));

        // Seven days on, both the record and the claim are back at their starting values.
        Restart(hoursAway: 7 * 24);
        Assert.Equal((OperationData.Zero, false), (Trial.GetHighestDamage(), Trial.IsClaimed(chests[0])));
    }

    [Fact]
    public void ARunIsToldAlsoWhenItsRankIsNotKnown()
    {
        Unlock(SystemIds.DestroyBuilding);
        Game.Network.Overrides["destroyrank"] = TestNetwork.Refusal;
        Views.Open<UIDestroyBuildingResultView>(new UIDestroyBuildingResultModel(OperationData.Create(5, 5), OperationData.Zero, null));
        Game.Until(() => Game.TextOf("Standing/Rank") == "----");
    }

    [Fact]
    public void AScreenLeftOpenOvernightAsksForTheNewDaysRanks()
    {
        Unlock(SystemIds.DestroyBuilding);
        Views.Open<UIDestroyBuildingView>();
        Game.Play(1);
        // Opening the screen may have asked for ranks already. Clearing the list makes sure that a
        // request found later was sent after the night.
        Game.Network.Requests.Clear();
        Game.Network.Overrides["destroyrank"] = TestNetwork.Refusal;

        Sleep(24);
        Game.Play(1);

        Assert.Contains("destroyrank", Game.Network.Requests);
        Assert.Equal("----", Trial.RankText);
    }

    /// <summary>
    /// The rows build on one another, so their order matters. 5e5 fills 0.5 of 6 parts and 2e15
    /// fills 4.5; the smaller 3e8 leaves the track at 4.5, and 2e18 fills it whole.
    /// </summary>
    [Fact]
    public void OnlyAGreaterDamageReplacesTheBestAndTheTrackFillsByPowersOfTen()
    {
        foreach (var (damage, fill) in new[] { (5e5, 0.5 / 6), (2e15, 4.5 / 6), (3e8, 4.5 / 6), (2e18, 1) })
        {
            RocketInstanceAwardCalculate.GetInstance().UpdateTotleDamage((long)damage);
            Trial.RefreshHighestDamage();
            Assert.Equal(fill, Trial.GetRewordSliderValue(), 4);
        }
    }

    [Fact]
    public void ARankWinsThePrizeOfItsBand()
    {
        // Rank 1 falls in the first band and rank 3 in the second, while rank 11 lies beyond the
        // prizes and gives -1.
        var bands = Rows<SkylineRankaward>.All;
        Assert.Equal((bands[0].GoodIDs, bands[1].GoodIDs, -1),
            (SkylineRankaward.GetDropByRank(1), SkylineRankaward.GetDropByRank(3), SkylineRankaward.GetDropByRank(11)));
    }
}
