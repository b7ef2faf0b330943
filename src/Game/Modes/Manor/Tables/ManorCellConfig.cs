namespace Game.Modes.Manor;

/// <summary>A square of a new board. The rows stand in walking order, from the start round to the start again.</summary>
[Table("as_manor_config")]
public sealed record ManorCellConfig(int ID, int X, int Y, int ConfigID, int CollectionID, string Direction, string[] Parameters)
{
    public (int X, int Y) Cell => (X, Y);
}
