/*
 * Pins down the hex grid: the order of neighbours and rings, the borders between cells, the
 * integer key of a cell and the path search. Expected cells are written as "x,y" pairs, which
 * Cells turns into lists; they are compared in order, so the same cells in another sequence fail.
 */
using Game.Modes.Urban;

namespace Game.Tests;

public sealed class HexGridTests
{
    /// <summary>
    /// Diagonal neighbours depend on the parity of y: in the row above, (5,4) touches x 4 and 5,
    /// but (5,5) touches 5 and 6. Row -1 has to count as odd, although -1 % 2 is -1 in C#.
    /// </summary>
    [Theory]
    [InlineData(5, 4, "6,4 5,3 4,3 4,4 4,5 5,5")]
    [InlineData(5, 5, "6,5 6,4 5,4 4,5 5,6 6,6")]
    [InlineData(0, -1, "1,-1 1,-2 0,-2 -1,-1 0,0 1,0")]
    public void NeighboursComeInOneOrderAndMeetHalfWayOnTheBoard(int x, int y, string expected)
    {
        var (cell, centre) = (new HexCell(x, y), CityWarMap.GetCellCenterWorld(new(x, y)));

        Assert.Equal(Cells(expected), HexGridUtility.GetNeighbors(cell));
        Assert.All(Cells(expected), next =>
        {
            var way = CityWarMap.GetCellCenterWorld(next) - centre;
            // Just short of half way the point still belongs to the cell, just beyond it to the
            // neighbour.
            Assert.Equal((cell, next), (CityWarMap.WorldToCell(centre + way * 0.48f), CityWarMap.WorldToCell(centre + way * 0.52f)));
        });
    }

    [Fact]
    public void RingsLeaveOutTheCentre()
    {
        var rings = HexGridUtility.EnumAllCoordsWithinDistance(new(5, 4), 2).ToList();

        Assert.Equal(Cells("4,5 5,5 6,4 5,3 4,3 4,4 4,6 5,6 6,6 6,5 7,4"), rings.Take(11));
        // 6 cells at distance one and 12 at distance two; the centre would make 19.
        Assert.Equal(18, rings.Distinct().Count());
    }

    /// <summary>
    /// x fills the upper 16 bits and y the lower: (1, 2) gives 65536 + 2. Decoding has to restore
    /// the sign of y, as 65535 stands for (0, -1).
    /// </summary>
    [Theory]
    [InlineData(1, 2, 65538)]
    [InlineData(0, -1, 65535)]
    [InlineData(-1, 0, -65536)]
    [InlineData(-32768, 32767, -2147450881)]
    public void ACellSurvivesItsKey(int x, int y, int key) =>
        Assert.Equal((key, new HexCell(x, y)), (CityWarUtils.ConvertVector2IntToInt(new(x, y)), CityWarUtils.ConvertIntToVector2Int(key)));

    /// <summary>
    /// A path leaves out the start and ends with the goal. An empty text means found without a
    /// step, null means not found.
    /// </summary>
    [Theory]
    [InlineData("1,3", "", "0,1 1,2 1,3")]
    [InlineData("-2,2", "", "-1,0 -2,1 -2,2")]
    [InlineData("2,0", "1,0 1,-1 0,1 1,1", "0,-1 1,-2 2,-2 2,-1 2,0")]
    [InlineData("0,0", "", "")]
    [InlineData("1,0", "1,0", null)]
    [InlineData("5,4", "6,4 5,3 4,3 4,4 4,5 5,5", null)]
    public void TheShortestWayIsFoundOrTheSearchGivesUp(string to, string walls, string? expected)
    {
        using var game = TestGame.Light();
        game.Allow("FindPath Error");
        // The leftover cell shows that the search clears the list, even when it fails.
        List<HexCell> path = [new(9, 9)];
        var blocked = Cells(walls);

        var isFound = new AStarPathFinder((cell, _, _) => !blocked.Contains(cell)).FindPath(new(0, 0), Cells(to)[0], path);

        Assert.Equal(expected != null, isFound);
        Assert.Equal(Cells(expected ?? ""), path);
    }

    private static List<HexCell> Cells(string text) =>
    [
        .. text.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(pair => pair.Split(','))
            .Select(pair => new HexCell(int.Parse(pair[0]), int.Parse(pair[1]))),
    ];
}
