namespace Engine.Drawing;

/// <summary>A component that draws: in tree order on the canvas, and sorted by a camera on the field.</summary>
public abstract class Visual : Sortable
{
    /// <summary>Art pixels in one world unit of the field.</summary>
    public const float PixelsPerUnit = 48;

    private List<Material>? _materials;

    /// <summary>Multiplies the colours of what is drawn.</summary>
    public Color Color { get; set; } = Color.White;

    /// <summary>How far the shape is filled with white, from 0 to 1.</summary>
    public float Flash { get; set; }

    public bool Grey { get; set; }

    /// <summary>What colours the whole picture, one on top of the other; there is a plain one to begin with.</summary>
    public List<Material> Materials => _materials ??= [new Material(Shader.Plain)];

    /// <summary><see cref="Color"/> times the colours of the materials.</summary>
    private protected Color Tint
    {
        get
        {
            var tint = Color;
            for (var i = 0; i < _materials?.Count; i++)
            {
                tint *= _materials[i].Color;
            }

            return tint;
        }
    }

    /// <summary>Draws in art pixels around the node's origin; the painter's transform and opacity are set already.</summary>
    public abstract void Draw(Painter painter);

    /// <summary>From art pixels around the origin to the node's own coordinates.</summary>
    protected Vector2 ArtToLocal(Vector2 point) => Node.OnCanvas ? point : new Vector2(point.X, -point.Y) / PixelsPerUnit;

    private protected Shading Shade(Painter painter)
    {
        var shading = new Shading(painter, Flash, Grey);
        for (var i = 0; i < _materials?.Count; i++)
        {
            _materials[i].Apply(painter);
        }

        return shading;
    }
}
