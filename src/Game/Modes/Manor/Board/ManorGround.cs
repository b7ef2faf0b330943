/*
 * Paints the static ground of the board: a square of lawn tiles, then the scenery over it. Both
 * are placed by cell through ManorMap, so they line up with the squares and the piece.
 * IsManorHouse belongs to input instead and tells ManorBoard which cells count as the house.
 */
namespace Game.Modes.Manor;

/// <summary>The lawn under the road, with the manor house and its garden. Its middle is the middle of the board.</summary>
public sealed class ManorGround : Widget
{
    private const int Reach = 5;
    private static readonly Color DarkStripe = new(0.9f, 0.96f, 0.88f);

    // Back to front.
    private static readonly (string Sprite, float X, float Y)[] Scenery =
    [
        ("manor-tree", -1, -1), ("manor-tree-pink", 0.6f, -1), ("manor-tree", -1, 0.8f), ("manor-tree", 4, -1), ("manor-tree-pink", -1, 4),
        ("manor-tree-pink", 1.6f, 4.4f), ("manor-tree", 4.4f, 1.6f), ("manor-hall", 3.6f, 3.6f), ("manor-tree", 7.4f, -1),
        ("manor-tree", -1, 7.4f), ("manor-tree", 2.2f, 5.5f), ("manor-tree-pink", 5.5f, 2.2f), ("manor-tree-pink", 8.8f, -0.9f),
        ("manor-tree-pink", -0.9f, 8.8f), ("manor-flowers", 3.9f, 5.7f), ("manor-flowers", 5.7f, 3.9f), ("manor-fountain", 5.6f, 5.6f),
        ("manor-flowers", 9, 2), ("manor-flowers", 2, 9), ("manor-flowers", 9, 6), ("manor-flowers", 6, 9),
    ];

    /// <summary>
    /// Covers a whole block of cells from 1 to Middle + 1 both ways, more than the drawing itself.
    /// ManorBoard asks only after no square or lot has claimed the tap.
    /// </summary>
    public static bool IsManorHouse((int X, int Y) cell) => cell is ( >= 1 and <= ManorMap.Middle + 1, >= 1 and <= ManorMap.Middle + 1);

    protected override void Draw(Painter painter)
    {
        // A Reach of 5 gives 11 by 11 tiles. They are drawn with rising x and y, so that nearer
        // tiles cover the ones behind; the last row and column get the edge sprite.
        for (var y = ManorMap.Middle - Reach; y <= ManorMap.Middle + Reach; y++)
        {
            for (var x = ManorMap.Middle - Reach; x <= ManorMap.Middle + Reach; x++)
            {
                var isEdge = x == ManorMap.Middle + Reach || y == ManorMap.Middle + Reach;
                var tint = (x + y) % 2 == 0 ? Color.White : DarkStripe;
                DrawAt(painter, isEdge ? "manor-lawn-edge" : "manor-lawn", ManorMap.GetCellCenterWorld(x, y), tint);
            }
        }

        // Must follow the lawn, which would otherwise cover it, and keeps the order of the table.
        foreach (var (sprite, x, y) in Scenery)
        {
            DrawAt(painter, sprite, ManorMap.GetCellCenterWorld(x, y), Color.White);
        }
    }

    // Each of these drawings stands on its own middle.
    private void DrawAt(Painter painter, string name, Vector2 point, Color tint)
    {
        // A sprite that isn't found leaves a gap and the rest is still drawn.
        if (Art.Get(name) is { } sprite)
        {
            painter.Draw(sprite, Rect.FromCenter(LocalRect.Center + point, sprite.Size), tint);
        }
    }
}
