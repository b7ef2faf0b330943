namespace Game.Events.Sheep;

/// <summary>The grid that the cards lie on, seen a little from the front, so that each floor stands higher than the one below.</summary>
public sealed class SheepMap : ISheepMap
{
    private const float FloorRise = 9;

    private static readonly Vector2 Cell = new(138, -150);
    private static readonly Vector2 MiddleCell = new(3, 3);

    public Vector2 CellToWorldInterpolated(CardAsset card) => ((card.Centre - MiddleCell) * Cell) - new Vector2(0, card.z * FloorRise);
}
