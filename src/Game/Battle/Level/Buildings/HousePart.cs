namespace Game.Battle;

/// <summary>One layer of a house's drawing, from the ground up. Measures are in the drawing's units, from its top left corner.</summary>
/// <param name="Groups">The groups of the drawing that show it; a storey has one.</param>
/// <param name="Box">Left, top, right and bottom of its solid front.</param>
/// <param name="Cuts">Where a storey is divided into rooms.</param>
/// <param name="Windows">Left, top, width and height of each pane; a room gets the first that lies in it.</param>
[Table("house_part")]
public sealed record HousePart(int ID, string House, HousePartKind Kind, string[] Groups, float[] Box, float[] Cuts, float[] Windows)
{
    public Rect Front => Rect.FromCorners(new Vector2(Box[0], Box[1]), new Vector2(Box[2], Box[3]));

    /// <summary>The layers of a house; a recoloured copy ("house-bakery-sky") has those of its original.</summary>
    public static IEnumerable<HousePart> Of(string house) =>
        Rows<HousePart>.All.Where(part => house == part.House || house.StartsWith(part.House + "-", StringComparison.Ordinal));

    /// <summary>The fronts of its rooms from left to right.</summary>
    public IEnumerable<Rect> RoomFronts()
    {
        float[] edges = [Box[0], .. Cuts, Box[2]];
        return edges.Zip(edges.Skip(1), (left, right) => Front with { X = left, Width = right - left });
    }

    public Rect? WindowIn(Rect room) => Windows.Chunk(4)
        .Select(pane => (Rect?)new Rect(pane[0], pane[1], pane[2], pane[3]))
        .FirstOrDefault(pane => room.Contains(pane!.Value.Center));
}
