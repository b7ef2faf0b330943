/*
 * Digs through the mine by tapping, dragging and exploding real cells of the running game, then
 * checks light, soil, treasures, tools and saved progress. The constructor unlocks and enters the
 * mine before every test, so each starts with a fresh map and 30 pickaxes. Cells count downwards
 * from Y = -1, the first row of soil. Dig sends the taps and lets the game run between them, while
 * Window turns the visible map into text that can be compared across a restart.
 */
using Game.Modes.Mining;
using static Game.Config.GameConstants;

namespace Game.Tests;

using Cell = (int X, int Y);

public sealed class MiningTests : GrowthTest
{
    public MiningTests() => EnterMine();

    private static MiningTilemaps Map => MiningRoot.GetInstance().region.tilemaps;

    private static MiningProxy Mine => MiningProxy.GetInstance();

    private static MiningBoard Board => Views.GetPanelView<UIMiningView>().Root!.GetBelow<MiningBoard>()!;

    [Fact]
    public void OnlyLitSoilIsDugAndLightFloodsTheHollowBehindIt()
    {
        // Neither cell is lit yet, so both taps are ignored and cost no pickaxe.
        Dig((0, -1), (3, -2));
        Assert.Equal(30, Balance(CURRENCY_TYPE_PICKAXE));

        Dig((3, -1));
        Assert.Equal(29, Balance(CURRENCY_TYPE_PICKAXE));
        // Breaking the first cell lets light through the whole hollow behind it, while (0, -2),
        // which is not part of it, stays dark.
        Assert.True(Map.dark.IsEmpty((1, -2)) && Map.dark.IsEmpty((4, -3)));
        Assert.False(Map.dark.IsEmpty((0, -2)));

        Dig((3, -3));
        Assert.InRange(Balance(CURRENCY_TYPE_ORE), 10, 16);
        // Two cells were dug; the two ignored taps are not counted.
        Assert.Equal(2, MiningStatistics.GetSoilDugCount());
    }

    [Fact]
    public void ATreasureIsTakenOnceForNothingWhenAllOfItIsFree()
    {
        // Opens a way down to one half of a treasure that spans (2, -6) and (3, -6). The cell at
        // (3, -4) is tapped twice on the way. With the other half still buried, the next tap on
        // the treasure yields nothing.
        Dig((3, -1), (3, -3), (3, -4), (3, -4), (3, -6));
        var diamonds = Balance(CURRENCY_TYPE_DIAMOND);
        Dig((3, -6));
        Assert.Equal(diamonds, Balance(CURRENCY_TYPE_DIAMOND));

        Dig((2, -6));
        var pickaxes = Balance(CURRENCY_TYPE_PICKAXE);
        // Both halves are tapped, yet the 20 diamonds come once and no pickaxe is spent.
        Dig((3, -6), (2, -6));
        Assert.Equal((diamonds + 20, pickaxes), (Balance(CURRENCY_TYPE_DIAMOND), Balance(CURRENCY_TYPE_PICKAXE)));
    }

    [Fact]
    public void ATreasureOfSeveralRowsComesOutWithItsLastCellAndIsTakenByAnyOfThem()
    {
        // Lays a treasure two cells wide and two high by hand. Soil remains on cells[1] alone, so
        // digging that one cell decides whether the treasure is free.
        Cell[] cells = [(2, -3), (3, -3), (2, -2), (3, -2)];
        string[] tiles = ["ti_sc_fossil", "ti_sc_fossil_right", "ti_sc_fossil_top", "ti_sc_fossil_top_right"];
        foreach (var (cell, tile) in cells.Zip(tiles))
        {
            Map.treasure.UpdateTile(cell, MiningTile.Named(tile));
            Map.soil.UpdateTile(cell, cell == cells[1] ? MiningTile.Named("ti_sc_soil") : null);
        }

        Dig((3, -1));
        // Three of the four cells are bare, which is not enough, and no light marks the treasure
        // yet.
        Assert.False(TreasureHelper.IsTreasureComeOut(Map, cells[0], out _, out _));
        Assert.True(Map.light.IsEmpty(cells[0]));

        Dig((3, -3));
        Assert.False(Map.light.IsEmpty(cells[0]));
        var diamonds = Balance(CURRENCY_TYPE_DIAMOND);
        // The first tap takes the treasure and the other two find it gone: 40 diamonds in total,
        // with no tile or light left behind.
        Dig((3, -2), (2, -2), (2, -3));
        Assert.Equal(diamonds + 40, Balance(CURRENCY_TYPE_DIAMOND));
        Assert.All(cells, cell => Assert.True(Map.treasure.IsEmpty(cell) && Map.light.IsEmpty(cell)));
        Assert.NotNull(Views.GetPanelView<UIMiningView>().Ui.Miner.Get<IconFlying>());
    }

    [Fact]
    public void ADraggedBombClearsItsColumnAndThePickaxeIsBackInHand()
    {
        var tool = Game.Host.FindWidget($"Tool{CURRENCY_TYPE_SMALL_BOOM}")!;
        Game.Host.Drag(tool.WorldRect.Center, Board.PointOf((3, -1)));
        // One bomb dropped at the top clears seven rows of its column.
        Assert.All(Enumerable.Range(1, 7), depth => Assert.True(Map.soil.IsEmpty((3, -depth))));
        Assert.Equal((0, CURRENCY_TYPE_PICKAXE, -1), (Balance(CURRENCY_TYPE_SMALL_BOOM), Mine.SelectedID, Map.clickBound.Y));
    }

    [Fact]
    public void BombsAreExplainedAfterTheRewardThatBringsThem()
    {
        Tutorial.GetInstance().SkipTutorial(false);
        // The reward view is open before the bomb is given, so the tutorial has to wait for it to
        // close and must not start on top of it.
        Views.OpenSample(nameof(UIInfoDropRewardView));
        Give(CURRENCY_TYPE_SMALL_BOOM, 1);
        Game.Play(2);
        Assert.False(Tutorial.GetInstance().InTutorial);

        Views.Close<UIInfoDropRewardView>();
        Game.Play(1);
        Assert.True(Tutorial.GetInstance().InTutorial);
    }

    [Fact]
    public void TheWindowLooksTheSameAfterARestartAndTheSavedMapStaysSmall()
    {
        Give(CURRENCY_TYPE_PICKAXE, 500);
        while (Mine.Depth < 60)
        {
            var deepest = Map.clickBound.Cells.Last(cell => SoilHelper.IsSoilTileVisible(Map, cell));
            // The assertion also guards the loop: if a blast failed, the depth would stop growing
            // and the loop would never end.
            Assert.True(ExplodeHelper.Explode(Map, deepest));
        }

        // Leaves one stone half broken, so that the comparison covers saved damage as well as the
        // tiles.
        var stone = Map.clickBound.Cells.Last(cell => SoilHelper.GetHp(Map.soil, cell) == 2);
        SoilHelper.ChangeHp(Map, stone, -1);
        var (seen, depth) = (Window(), Mine.Depth);
        Assert.Equal(depth + 1, -Map.clickBound.Y);

        Restart(hoursAway: 0);
        EnterMine();
        Assert.Equal(seen, Window());
        // The depth is kept, but the coordinates start again at 0 after loading. Window therefore
        // lists the cells in order without their positions.
        Assert.Equal((depth, 0), (Mine.Depth, Map.clickBound.Y));
        // After 60 rows the saved tunnel layer holds at most 140 entries, so the rows left behind
        // are not kept in the save.
        Assert.InRange(MiningRegionProxy.GetInstance().Data.Tilemaps["tunnel"].StrDict.Count(), 49, 140);
    }

    [Fact]
    public void AutoMiningClearsWholeRowsUntilThePickaxesFallShortAndEndsWithTheVisit()
    {
        MSG_MINING_Fast.Post(true);
        Game.Until(() => !Mine.isFastMode, "auto mining to stop");
        Assert.All(MiningTilemaps.Between(0, -4), cell => Assert.True(Map.soil.IsEmpty(cell)));
        // Auto mining stops with two pickaxes left, too few to go on, and not at zero.
        Assert.Equal(2, Balance(CURRENCY_TYPE_PICKAXE));

        Give(CURRENCY_TYPE_PICKAXE, 100);
        MSG_MINING_Fast.Post(true);
        Tap("Close");
        Game.Play(5);
        // Leaving right after the start ends the mode before any of the 102 pickaxes is used, even
        // though the game runs on for five seconds.
        Assert.Equal((GAME_STATE_LEVEL, 102, false), (Game.StateId, Balance(CURRENCY_TYPE_PICKAXE), Mine.isFastMode));
    }

    [Fact]
    public void AutoMiningIsExplainedToCardHoldersAndTheCardOfferedToOthers()
    {
        Unlock(SystemIds.FastMining);
        Game.Play(1.5);
        Tap("Fast");
        Assert.True(Views.PanelIsOpen<UIVipView>());
        Views.Close<UIVipView>();
        Game.Play(0.5);

        GlobalBuffProxy.GetInstance().AddBuff(GlobalBuffType.Vip28Days, 3600);
        Tap("Fast");
        Tap("Start");
        Assert.True(Mine.isFastMode);
    }

    /// <summary>
    /// 1000 seconds bring three pickaxes. 3000 seconds would lift 25 above the limit and so stop at
    /// 30, while a stock of 35 is neither raised nor cut. A stamp in the future adds nothing.
    /// </summary>
    [Theory]
    [InlineData(10, 1000, 13)]
    [InlineData(25, 3000, 30)]
    [InlineData(35, 3000, 35)]
    [InlineData(10, -3000, 10)]
    public void PickaxesGrowBackUpToTheLimit(int held, int seconds, int expected)
    {
        // Empties the starting stock so that the amount given next is the exact amount held.
        Wallet.TrySpend(CURRENCY_TYPE_PICKAXE, 30, CurrencyObtainPass.Default);
        Give(CURRENCY_TYPE_PICKAXE, held);
        Mine.Data.PickaxeStamp = TimeHelper.GetTimeStamp() - seconds;
        Game.Play(0.5);
        Assert.Equal(expected, Balance(CURRENCY_TYPE_PICKAXE));
    }

    [Fact]
    public void PrizesAreClaimedInOrderAndTheTasksStartOverWithTheirSurplus()
    {
        (Mine.Data.UsePickaxeCount, Mine.Depth) = (13, 15);
        Tap("TaskPrize");
        // The first task uses up 10 of the 13 and carries 3 over, too few for the second task,
        // whose claim returns null.
        Assert.Equal((2, 3, 60), (Mine.Data.TaskId, Mine.Data.UsePickaxeCount, Balance(CURRENCY_TYPE_ORE)));
        Assert.Null(PickaxeTask.Current.Claim());
        // Next is read afresh for each of the three tries, after the claim before it. The prizes
        // for 5 and 15 are paid at depth 15, and the third claim gives null and is filtered out.
        Assert.Equal([5, 15], new[] { 0, 1, 2 }.Select(_ => DepthReward.Next).Where(prize => prize.Claim() != null).Select(p => p.Depth));

        Sleep(hours: 60);
        Game.Play(1.5);
        Assert.Equal((1, 3), (Mine.Data.TaskId, Mine.Data.UsePickaxeCount));
        // 60 hours are two and a half daily rounds, so half a day, 43200 seconds, is left. The
        // tasks start over but keep the surplus of 3.
        Assert.InRange(PickaxeTask.SecondsLeft, 43100, 43200);

        (Mine.Data.TaskId, Mine.Data.RefreshStamp) = (3, TimeHelper.GetTimeStamp() + 400 * TimeHelper.SecondsPerDay);
        Game.Play(1.5);
        Assert.Equal(1, Mine.Data.TaskId);
        Assert.InRange(PickaxeTask.SecondsLeft, 86390, 86400);
    }

    [Fact]
    public void EveryZoneIsAsWideAsTheMapAndMadeOfKnownMarks()
    {
        var marks = string.Concat(Rows<MiningTile>.All.Select(tile => tile.Marks)) + ".";
        Assert.All(Rows<MiningZone>.All.SelectMany(zone => zone.Picture), row =>
            Assert.True(row.Length == MiningTilemaps.Width && row.All(marks.Contains), row));
    }

    /// <summary>
    /// Describes each cell in view by the tile name and the remaining hit points of every layer, so
    /// a difference in damage shows as well as one in tiles.
    /// </summary>
    private static List<string> Window() =>
    [
        .. Map.clickBound.Cells
            .Select(cell => string.Join(' ', Map.Layers.Select(layer => $"{layer[cell]?.Name}:{SoilHelper.GetHp(layer, cell)}"))),
    ];

    private void EnterMine()
    {
        EnterFloor(UICastleItemType.Mining, SystemIds.Mining);
        Game.UntilState(GAME_STATE_MINING);
        Game.Play(1);
    }

    private void Dig(params Cell[] cells)
    {
        foreach (var cell in cells)
        {
            Game.Host.Tap(Board.PointOf(cell));
            // The pause lets one dig finish before the next tap, which may depend on the light it
            // lets in.
            Game.Play(0.6);
        }
    }
}
