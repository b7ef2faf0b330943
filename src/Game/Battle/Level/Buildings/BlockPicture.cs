/*
 * Draws one room of a storey by cutting its stretch out of larger sprites. In a whole house the
 * stretches join without seams; apart, DrawAsBlock pastes the storey's left and right ends onto a
 * room that lacks them. DrawPart does the cutting in the house picture's coordinates, and Draw
 * lays lights and cracks over the wall.
 */
namespace Game.Battle;

/// <summary>One room's stretch of a storey. Once apart it borrows the storey's ends, and so looks like a whole toy block.</summary>
public sealed class BlockPicture(FigureModel house, HousePart storey, Rect front) : Visual
{
    private const float Line = 6;
    private const float Far = 1000;

    private static readonly Color Ink = Color.FromRgb(0x43305F);

    private readonly Sprite? _wall = Art.Get($"{house.Name}/{storey.Groups[0]}");
    private readonly Sprite? _lights = Art.Find($"{house.Name}/lit-{storey.Groups[0]}");
    private readonly Sprite? _cracks = Art.Find($"{house.Name}/cracks");
    private readonly Rect _storey = storey.Front;

    /// <summary>Whether the seams to its neighbours show.</summary>
    public bool IsApart { get; set; }

    public bool IsCracked { get; set; }

    public bool IsLit { get; set; } = true;

    private bool IsFirst => front.X <= _storey.X;

    private bool IsLast => front.MaxX >= _storey.MaxX;

    public override void Draw(Painter painter)
    {
        painter.Transform = Matrix3x2.CreateTranslation(-front.Center) * Matrix3x2.CreateScale(house.Scale) * painter.Transform;
        var flashBefore = painter.Flash;
        painter.Flash = Flash;
        // The end rooms reach far outwards, so that whatever the sprite shows beyond the storey's
        // front is drawn too.
        var own = Span(IsFirst ? -Far : front.X, IsLast ? Far : front.MaxX, -Far, Far);
        if (IsApart)
        {
            DrawAsBlock(painter, own);
        }
        else
        {
            DrawPart(painter, _wall, own, Color);
        }

        DrawPart(painter, IsLit ? _lights : null, own, Color.White);
        DrawPart(painter, IsCracked ? _cracks : null, front, Color);
        painter.Flash = flashBefore;
    }

    private static Rect Span(float left, float right, float top, float bottom) => new(left, top, right - left, bottom - top);

    private static void DrawPart(Painter painter, Sprite? sprite, Rect part, Color tint, float shift = 0)
    {
        if (sprite == null)
        {
            return;
        }

        var whole = new Rect(sprite.Origin, sprite.Size);
        var seen = part.Intersect(whole);
        if (!seen.IsEmpty)
        {
            // The cut is given as a share of the sprite: for one from 0 to 200, a part from 50 to
            // 100 starts at 0.25 and is 0.25 wide.
            var share = new Rect((seen.Min - whole.Min) / whole.Size, seen.Size / whole.Size);
            painter.DrawPart(sprite, whole.Offset(new Vector2(shift, 0)), share, tint);
        }
    }

    private void DrawAsBlock(Painter painter, Rect own)
    {
        if (IsFirst)
        {
            DrawPart(painter, _wall, own, Color);
        }
        else
        {
            // The slanted corner of the top comes from the storey's left end.
            DrawPart(painter, _wall, Span(_storey.X - Line, _storey.X + front.Width, -Far, front.Y + 1), Color, front.X - _storey.X);
            DrawPart(painter, _wall, Span(front.X, own.MaxX, front.Y, Far), Color);
            // Neither of the two parts above holds the storey's own right top corner, so the last
            // room adds it here.
            DrawPart(painter, IsLast ? _wall : null, Span(front.MaxX - Line, Far, -Far, front.Y + 1), Color);
            var edge = Span(front.X - (Line / 2), front.X + (Line / 2), front.Y, front.MaxY + (Line / 2));
            painter.Fill(edge, Line / 2, Ink * Color, Ink * Color);
        }

        if (!IsLast)
        {
            // With the storey ending at 300 and this room at 100, the strip from 297 on is moved
            // by -200 and starts at 97.
            DrawPart(painter, _wall, Span(_storey.MaxX - (Line / 2), Far, -Far, Far), Color, front.MaxX - _storey.MaxX);
        }
    }
}
