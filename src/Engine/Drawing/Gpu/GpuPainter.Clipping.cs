/*
 * Nests clips by keeping the outer ones on a stack and the current one in _clip. An upright
 * rectangle narrows the scissor alone; other shapes are drawn into the stencil and raise the level
 * by one, and drawing then passes where the stencil equals that level. Each push needs its
 * PopClip, innermost first, which lowers the stencil again before the outer clip returns.
 */
using Microsoft.Xna.Framework.Graphics;
using Xna = Microsoft.Xna.Framework;

namespace Engine.Drawing;

internal sealed partial class GpuPainter
{
    private readonly Stack<Clipping> _outerClips = [];
    private Clipping _clip;

    public override void PushClip(Rect area, float radius = 0)
    {
        var matrix = Transform * _toWindow;
        var scissor = WholePixels(area.Transform(matrix)).Intersect(_clip.Scissor);
        _outerClips.Push(_clip);
        // Corners rounded by less than half a pixel count as square, which spares the stencil.
        if (radius < 0.5f && IsUpright(matrix))
        {
            UseClip(_clip with { Scissor = scissor });
            return;
        }

        var alpha = BeginMask(scissor, _clip.Level, StencilOperation.Increment);
        Fill(area, radius, Color.White, Color.White);
        EndMask(scissor, alpha);
    }

    public override void PushMask(Sprite shape, Rect area, bool inverted)
    {
        // An inverted mask leaves visible what lies outside the shape, so the area must not narrow
        // the scissor.
        var scissor = inverted ? _clip.Scissor : WholePixels(area.Transform(Transform * _toWindow)).Intersect(_clip.Scissor);
        _outerClips.Push(_clip);
        if (inverted)
        {
            // From level 0, this raises the whole scissor to 1 and the shape then lowers its own
            // pixels to 0, so drawing at level 1 leaves the shape out.
            ChangeStencil(scissor, _clip.Level, StencilOperation.Increment);
        }

        var alpha = inverted
            ? BeginMask(scissor, _clip.Level + 1, StencilOperation.Decrement)
            : BeginMask(scissor, _clip.Level, StencilOperation.Increment);
        DrawSliced(shape, area, 1, Color.White);
        EndMask(scissor, alpha);
    }

    public override void PopClip()
    {
        var outer = _outerClips.Pop();
        // An equal level means that only the scissor was narrowed, and the stencil has nothing to
        // undo.
        if (outer.Level != _clip.Level)
        {
            ChangeStencil(_clip.Scissor, _clip.Level, StencilOperation.Decrement);
        }

        UseClip(outer);
    }

    /// <summary>
    /// The batcher cuts scissors to integers, so an edge at 10.6 is rounded to 11 here rather than
    /// falling to 10.
    /// </summary>
    private static Rect WholePixels(Rect area) => Rect.FromCorners(Vector2.Round(area.Min), Vector2.Round(area.Max));

    /// <summary>Returns the opacity, which is set aside meanwhile: a mask cuts even where its owner is invisible.</summary>
    private float BeginMask(Rect scissor, int level, StencilOperation operation)
    {
        _batcher.SetClip(scissor, level, operation);
        (var alpha, Alpha) = (Alpha, 1);
        return alpha;
    }

    private void EndMask(Rect scissor, float alpha)
    {
        Alpha = alpha;
        UseClip(new Clipping(scissor, _clip.Level + 1));
    }

    /// <summary>
    /// Leaves the batcher on a clip that differs from _clip, so UseClip must follow before normal
    /// drawing.
    /// </summary>
    private void ChangeStencil(Rect scissor, int level, StencilOperation operation)
    {
        _batcher.SetClip(scissor, level, operation);
        FillSolid(scissor, Matrix3x2.Identity, Xna.Color.White, Xna.Color.White);
    }

    private void UseClip(Clipping clip)
    {
        _clip = clip;
        _batcher.SetClip(clip.Scissor, clip.Level);
    }

    /// <summary>A rectangle of window pixels, and the number of shaped masks that a pixel must lie in.</summary>
    private readonly record struct Clipping(Rect Scissor, int Level);
}
