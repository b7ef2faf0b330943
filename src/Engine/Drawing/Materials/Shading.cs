/*
 * Snapshots a painter's transform, flash, grey and additive state on construction and writes these
 * four back on Dispose, so code in between may change them freely; Alpha and clips are left to the
 * caller.
 */
namespace Engine.Drawing;

/// <summary>Lends flash and grey to a painter, and restores the painter afterwards.</summary>
internal readonly struct Shading : IDisposable
{
    private readonly Painter _painter;
    private readonly (Matrix3x2 Transform, float Flash, bool Grey, bool Additive) _before;

    public Shading(Painter painter, float flash = 0, bool grey = false)
    {
        _painter = painter;
        _before = (painter.Transform, painter.Flash, painter.Grey, painter.Additive);
        // The stronger flash wins: 0.3 inside 0.8 stays 0.8.
        painter.Flash = Math.Max(painter.Flash, flash);
        painter.Grey |= grey;
    }

    public void Dispose() => (_painter.Transform, _painter.Flash, _painter.Grey, _painter.Additive) = _before;
}
