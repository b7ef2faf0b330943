namespace Game.Modes.Manor;

using Cell = (int X, int Y);

/// <summary>Walks the road, which is a loop.</summary>
public static class ManorPathFinder
{
    /// <summary>The cells that a walk of so many steps lands on, without the one it starts from.</summary>
    public static IEnumerable<Cell> GetPath(Cell from, int steps)
    {
        var road = Rows<ManorCellConfig>.All;
        var place = road.TakeWhile(square => square.Cell != from).Count();
        return Enumerable.Range(place + 1, steps).Select(index => road[index % road.Count].Cell);
    }
}
