namespace Engine.Animation;

/// <summary>The front part of a split figure, with a place of its own in the drawing order.</summary>
internal sealed class FigureFront(Figure figure) : Visual
{
    public override void Draw(Painter painter)
    {
        if (figure is { IsSplit: true, IsRunning: true })
        {
            figure.DrawPieces(painter, figure.SplitPiece, int.MaxValue);
        }
    }
}
