namespace Game.Battle;

/// <summary>The houses behind the pavement, out of every giant's reach: smaller and paler than those that can be knocked down.</summary>
public sealed class NeighbourRow(LandLook land)
{
    private const float Speed = 0.6f;
    private const float Pitch = 236;
    private const float FootLine = 905;
    private const float Paleness = 0.3f;
    private const float HazeTop = 640;

    // Five sizes, so that the row repeats later than the land's list of houses does.
    private static readonly float[] Scales = [0.62f, 0.54f, 0.66f, 0.57f, 0.6f];

    private readonly Sprite[] _houses = [.. land.Neighbours.Select(Art.Get).OfType<Sprite>()];
    private readonly Color _tint = land.HouseTint;
    private readonly Color _haze = land.HazeColor;

    /// <param name="painter">Draws in canvas pixels.</param>
    /// <param name="travelled">How far the road has passed.</param>
    public void Draw(Painter painter, float travelled)
    {
        if (_houses.Length == 0)
        {
            return;
        }

        var scrolled = travelled * Speed;
        var flash = painter.Flash;
        painter.Flash = Paleness * _haze.G;
        for (var plot = (int)MathF.Floor(scrolled / Pitch); plot * Pitch - scrolled < StreetLayout.CanvasWidth + Pitch; plot++)
        {
            var house = InTurn(_houses, plot);
            var size = house.Size * InTurn(Scales, plot);
            painter.Draw(house, new Rect(new Vector2(plot * Pitch - scrolled - size.X / 2, FootLine - size.Y), size), _tint);
        }

        painter.Flash = flash;
        var foot = new Rect(-Pitch, HazeTop, StreetLayout.CanvasWidth + 2 * Pitch, FootLine - HazeTop);
        painter.Fill(foot, 0, _haze.WithAlpha(0), _haze.WithAlpha(0.6f));
    }

    private static T InTurn<T>(T[] items, int turn) => items[(turn % items.Length + items.Length) % items.Length];
}
