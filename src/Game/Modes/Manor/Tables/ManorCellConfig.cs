namespace Game.Modes.Manor;

/// <summary>A square of a new board. The rows stand in walking order, from the start round to the start again.</summary>
[Table("as_manor_config")]
public sealed record ManorCellConfig(int ID, int X, int Y, int ConfigID, int CollectionID, string Direction)
{
    public (int X, int Y) Cell => (X, Y);

    /// <summary>The cells that a walk of so many steps lands on, without the one it starts from.</summary>
    public static IEnumerable<(int X, int Y)> GetPath((int X, int Y) from, int steps)
    {
        var road = Rows<ManorCellConfig>.All;
        var place = road.TakeWhile(square => square.Cell != from).Count();
        return Enumerable.Range(place + 1, steps).Select(index => road[index % road.Count].Cell);
    }
}
