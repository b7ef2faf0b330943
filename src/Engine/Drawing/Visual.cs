namespace Engine.Drawing;

/// <summary>A component that draws: in tree order on the canvas, and sorted by a camera on the field.</summary>
public abstract class Visual : Sortable
{
    /// <summary>Art pixels in one world unit of the field.</summary>
    public const float PixelsPerUnit = 48;

    /// <summary>Multiplies the colours of what is drawn.</summary>
    public Color Color { get; set; } = Color.White;

    /// <summary>How far the shape is filled with white, from 0 to 1.</summary>
    public float Flash { get; set; }

    public bool Grey { get; set; }

    /// <summary>Draws in art pixels around the node's origin; the painter's transform and opacity are set already.</summary>
    public abstract void Draw(Painter painter);

    /// <summary>From art pixels around the origin to the node's own coordinates.</summary>
    protected Vector2 ArtToLocal(Vector2 point) => Node.OnCanvas ? point : new Vector2(point.X, -point.Y) / PixelsPerUnit;

    private protected Shading Shade(Painter painter) => new(painter, Flash, Grey);

    /// <summary>Lends a visual's flash and grey to a painter, and restores the painter afterwards.</summary>
    private protected readonly struct Shading : IDisposable
    {
        private readonly Painter _painter;
        private readonly (Matrix3x2 Transform, float Flash, bool Grey, bool Additive) _before;

        public Shading(Painter painter, float flash, bool grey)
        {
            _painter = painter;
            _before = (painter.Transform, painter.Flash, painter.Grey, painter.Additive);
            painter.Flash = Math.Max(painter.Flash, flash);
            painter.Grey |= grey;
        }

        public void Dispose() => (_painter.Transform, _painter.Flash, _painter.Grey, _painter.Additive) = _before;
    }
}
