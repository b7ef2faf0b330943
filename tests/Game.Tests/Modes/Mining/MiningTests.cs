using Game.Modes.Mining;
using static Game.Config.GameConstants;

namespace Game.Tests;

using Cell = (int X, int Y);

public sealed class MiningTests : GrowthTest
{
    public MiningTests() => EnterMine();

    private static MiningTilemaps Map => MiningRoot.GetInstance().tilemaps;

    private static MiningProxy Mine => MiningProxy.GetInstance();

    private static MiningBoard Board => Views.GetPanelView<UIMiningView>().Root!.GetBelow<MiningBoard>()!;

    [Fact]
    public void OnlyLitSoilIsDugAndLightFloodsTheHollowBehindIt()
    {
        Dig((0, -1), (3, -2));
        Assert.Equal(30, Balance(CURRENCY_TYPE_PICKAXE));

        Dig((3, -1));
        Assert.Equal(29, Balance(CURRENCY_TYPE_PICKAXE));
        Assert.True(Map.dark.IsEmpty((1, -2)) && Map.dark.IsEmpty((4, -3)));
        Assert.False(Map.dark.IsEmpty((0, -2)));

        Dig((3, -3));
        Assert.InRange(Balance(CURRENCY_TYPE_ORE), 10, 16);
        Assert.Equal(2, MiningStatistics.GetSoilDugCount());
    }

    [Fact]
    public void ATreasureIsTakenOnceForNothingWhenAllOfItIsFree()
    {
        Dig((3, -1), (3, -3), (3, -4), (3, -4), (3, -6));
        var diamonds = Balance(CURRENCY_TYPE_DIAMOND);
        Dig((3, -6));
        Assert.Equal(diamonds, Balance(CURRENCY_TYPE_DIAMOND));

        Dig((2, -6));
        var pickaxes = Balance(CURRENCY_TYPE_PICKAXE);
        Dig((3, -6), (2, -6));
        Assert.Equal((diamonds + 20, pickaxes), (Balance(CURRENCY_TYPE_DIAMOND), Balance(CURRENCY_TYPE_PICKAXE)));
    }

    [Fact]
    public void ADraggedBombClearsItsColumnAndThePickaxeIsBackInHand()
    {
        var tool = Game.Host.FindWidget($"Tool{CURRENCY_TYPE_SMALL_BOOM}")!;
        Game.Host.Drag(tool.WorldRect.Center, Board.PointOf((3, -1)));
        Assert.All(Enumerable.Range(1, 7), depth => Assert.True(Map.soil.IsEmpty((3, -depth))));
        Assert.Equal((0, CURRENCY_TYPE_PICKAXE, -1), (Balance(CURRENCY_TYPE_SMALL_BOOM), Mine.SelectedID, Map.WindowTop));
    }

    [Fact]
    public void TheWindowLooksTheSameAfterARestartAndTheSavedMapStaysSmall()
    {
        Give(CURRENCY_TYPE_PICKAXE, 500);
        while (Mine.Depth < 60)
        {
            var deepest = MiningTilemaps.Between(Map.WindowTop, Map.WindowBottom).Last(cell => SoilHelper.IsSoilTileVisible(Map, cell));
            Assert.True(ExplodeHelper.Explode(Map, deepest));
        }

        var stone = MiningTilemaps.Between(Map.WindowTop, Map.WindowBottom).Last(cell => Map.soil.GetHp(cell) == 2);
        SoilHelper.ChangeHp(Map, stone, -1);
        var (seen, depth) = (Window(), Mine.Depth);
        Assert.Equal(depth + 1, -Map.WindowTop);

        Restart(hoursAway: 0);
        EnterMine();
        Assert.Equal(seen, Window());
        Assert.Equal((depth, 0), (Mine.Depth, Map.WindowTop));
        Assert.InRange(Map.Saved.Tilemaps["tunnel"].StrDict.Count(), 49, 140);
    }

    [Fact]
    public void AutoMiningClearsWholeRowsUntilThePickaxesFallShortAndEndsWithTheVisit()
    {
        MSG_MINING_Fast.Post(true);
        Game.Until(() => !Mine.isFastMode, "auto mining to stop");
        Assert.All(MiningTilemaps.Between(0, -4), cell => Assert.True(Map.soil.IsEmpty(cell)));
        Assert.Equal(2, Balance(CURRENCY_TYPE_PICKAXE));

        Give(CURRENCY_TYPE_PICKAXE, 100);
        MSG_MINING_Fast.Post(true);
        Tap("Close");
        Game.Play(5);
        Assert.Equal((GAME_STATE_LEVEL, 102, false), (Game.StateId, Balance(CURRENCY_TYPE_PICKAXE), Mine.isFastMode));
    }

    [Theory]
    [InlineData(10, 1000, 13)]
    [InlineData(25, 3000, 30)]
    [InlineData(35, 3000, 35)]
    [InlineData(10, -3000, 10)]
    public void PickaxesGrowBackUpToTheLimit(int held, int seconds, int expected)
    {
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
        Assert.Equal((2, 3, 60), (Mine.Data.TaskId, Mine.Data.UsePickaxeCount, Balance(CURRENCY_TYPE_ORE)));
        Assert.Null(PickaxeTask.Current.Claim());
        Assert.Equal([5, 15], new[] { 0, 1, 2 }.Select(_ => DepthReward.Next).Where(prize => prize.Claim() != null).Select(p => p.Depth));

        Sleep(hours: 60);
        Game.Play(1.5);
        Assert.Equal((1, 3), (Mine.Data.TaskId, Mine.Data.UsePickaxeCount));
        Assert.InRange(PickaxeTask.SecondsLeft, 43100, 43200);
    }

    [Fact]
    public void EveryZoneIsAsWideAsTheMapAndMadeOfKnownMarks()
    {
        var marks = string.Concat(Rows<MiningTile>.All.Select(tile => tile.Marks)) + ".";
        Assert.All(Rows<MiningZone>.All.SelectMany(zone => zone.Picture), row =>
            Assert.True(row.Length == MiningTilemaps.Width && row.All(marks.Contains), row));
    }

    private static List<string> Window() =>
    [
        .. MiningTilemaps.Between(Map.WindowTop, Map.WindowBottom)
            .Select(cell => string.Join(' ', Map.Layers.Select(layer => $"{layer[cell]?.Name}:{layer.GetHp(cell)}"))),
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
            Game.Play(0.6);
        }
    }
}
