/*
 * Turns the text rows of a chapter's map into cells with ground, scenery and item. The constructor
 * works in two passes: the first adds a cell for each symbol that is not a gap, the second fills
 * in the items' parameters, which may be the id or place of an item further down the map. After
 * that the cells no longer change, and the other methods only read them.
 */
namespace Game.Modes.Urban;

/// <summary>A chapter's map, read from its drawing in "war_map". An item's id follows from its place.</summary>
public sealed class CityWarMapConfig
{
    private const string Start = "@";
    private const string Street = ".";
    private const string Gap = "_";
    private const int IDsPerRow = 100;

    private readonly UrbanChapterItem _chapter;
    private readonly OrderedDictionary<HexCell, ChessLevelCellConfig> _cells = [];

    public CityWarMapConfig(int chapterID)
    {
        _chapter = Rows<UrbanChapterItem>.Get(chapterID);
        foreach (var (y, row) in Rows<WarMapRow>.All.Where(row => row.Map == _chapter.WarMap).OrderBy(row => row.ID).Index())
        {
            // Several blanks in a row count as one, so a hole needs its own "_" to keep the cells
            // after it in their columns.
            foreach (var (x, symbol) in row.Cells.Split(' ', StringSplitOptions.RemoveEmptyEntries).Index())
            {
                Add(new HexCell(x, y), symbol);
            }
        }

        // GetActileCells returns a new list, so cells can be replaced during the loop; a replaced
        // cell keeps its place in the drawing order.
        foreach (var cell in GetActileCells())
        {
            _cells[cell.coord] = cell with { parameters = [.. ParametersOf(cell).Select(number => $"{number}")] };
        }
    }

    public HexCell roleStartCoord { get; private set; }

    /// <summary>Row by row from the top, which is also the order in which they are drawn.</summary>
    public IReadOnlyList<ChessLevelCellConfig> cells => _cells.Values;

    public bool IsWalkable(HexCell cell) => _cells.GetValueOrDefault(cell)?.walkable ?? false;

    public List<ChessLevelCellConfig> GetActileCells() => [.. cells.Where(cell => cell.acticleId > 0)];

    /// <summary>The rectangle that the camera may look at: from centre to centre, but for half a cell on the left.</summary>
    public Rect GetMapBound()
    {
        // Needs at least one cell, since Min and Max throw on none. Columns 0 to 9 and rows 0 to
        // 10 give x from 96 to 1728 and y from 0 to 1440.
        var first = new HexCell(_cells.Keys.Min(cell => cell.X), _cells.Keys.Min(cell => cell.Y));
        var last = new HexCell(_cells.Keys.Max(cell => cell.X), _cells.Keys.Max(cell => cell.Y));
        var inset = new Vector2(CityWarMap.CellWidth / 2, 0);
        return Rect.FromCorners(CityWarMap.GetCellCenterWorld(first) + inset, CityWarMap.GetCellCenterWorld(last));
    }

    private void Add(HexCell coord, string symbol)
    {
        if (symbol == Gap)
        {
            return;
        }

        if (symbol == Start)
        {
            roleStartCoord = coord;
        }

        var item = Rows<WarItemRow>.All.FirstOrDefault(row => row.Symbol == symbol);
        // An item or the start takes the street tile as its ground, so whether the piece can walk
        // there is also read from that tile.
        var ground = item != null || symbol == Start ? Street : symbol;
        var tile = Rows<WarTileRow>.All.FirstOrDefault(row => row.Symbol == ground)
            ?? throw new InvalidDataException($"war_map: {_chapter.WarMap} has the unknown symbol {symbol}.");
        // Row 3, column 4 gives 305. The added 1 keeps an item at (0, 0) from getting 0, which
        // means no item, and ids stay distinct only while columns are below 100.
        var id = item == null ? 0 : coord.Y * IDsPerRow + coord.X + 1;
        _cells.Add(coord, new(coord, tile.Walkable == 1, Picture(tile.Ground), Picture(tile.Scenery), id, item?.ID ?? 0));
    }

    private string Picture(string name) => name.Replace("{look}", _chapter.WarMapRes).Replace("{landmark}", _chapter.LevelImage);

    private int[] ParametersOf(ChessLevelCellConfig cell)
    {
        var item = Rows<WarItemRow>.Get(cell.configId);
        return item.ItemType switch
        {
            UrbanItemLogicType.NormalMonster or UrbanItemLogicType.SpecilMonster => [_chapter.Levels[item.Parameter]],
            UrbanItemLogicType.SmallTreasure or UrbanItemLogicType.BigTreasure => [_chapter.Drops[item.Parameter]],
            UrbanItemLogicType.KeyForOneDoor or UrbanItemLogicType.Portal => [Partner().acticleId],
            UrbanItemLogicType.FireExtinguisher => [Partner().coord.X, Partner().coord.Y],
            UrbanItemLogicType.Observatory => [item.Parameter],
            _ => [],
        };

        // Finds the first cell in map order whose item has the config id in Parameter. The test on
        // coord keeps an item that names its own kind from finding itself; First throws if there
        // is no partner.
        ChessLevelCellConfig Partner() => cells.First(other => other.configId == item.Parameter && other.coord != cell.coord);
    }
}
