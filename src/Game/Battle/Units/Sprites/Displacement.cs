namespace Game.Battle;

/// <summary>Moves a unit against its will, box and all: shoves along the street, and lifts into the air or down onto the road.</summary>
public sealed class Displacement(BaseSprite unit)
{
    /// <summary>A member of the team is never shoved further than this from its place, and works its way back.</summary>
    public const float FarthestStray = 2.5f;

    private const float ReturnSpeed = 0.9f;
    private const float EasingRate = 9;
    private const float CloseEnough = 0.05f;
    private const float ViewMargin = 1;

    private float _slideLeft;
    private float _strayed;
    private float _liftGoal;

    public bool IsSliding => _slideLeft != 0;

    /// <summary>How far the unit is above its own height; below 0 for a flyer that was pulled down.</summary>
    public float Lift { get; private set; }

    /// <summary>Starts a slide of that length to the right, or to the left below 0. Nobody is shoved out of sight.</summary>
    public void Shove(float distance)
    {
        if (unit.IsSteadfast)
        {
            return;
        }

        var (x, view) = (unit.go.Position.X, Battlefield.View);
        var (least, most) = unit is TeamSprite
            ? (-FarthestStray - _strayed, FarthestStray - _strayed)
            : (view.X + ViewMargin - x, view.MaxX - ViewMargin - x);
        _slideLeft = Math.Clamp(_slideLeft + distance, Math.Min(0, least), Math.Max(0, most));
    }

    public void LiftTo(float height) => _liftGoal = height;

    /// <summary>Forgets all shoves, as the unit has been given a new place.</summary>
    public void Settle() => _slideLeft = _strayed = 0;

    public void Update(float delta)
    {
        if (_slideLeft == 0 && _strayed == 0 && Lift == _liftGoal)
        {
            return;
        }

        var step = new Vector2(IsSliding ? Slide(delta) : WorkBack(delta), Ease(_liftGoal - Lift, delta));
        unit.go.Position += step;
        Lift = step.Y == _liftGoal - Lift ? _liftGoal : Lift + step.Y;
        unit.graphic.Motion?.Altitude = Lift;
    }

    // Fast at first, then slower; the last bit is covered at once.
    private static float Ease(float way, float delta) => Math.Abs(way) < CloseEnough ? way : way * (1 - MathF.Exp(-EasingRate * delta));

    private float Slide(float delta)
    {
        var step = Ease(_slideLeft, delta);
        _slideLeft -= step;
        _strayed += unit is TeamSprite ? step : 0;
        return step;
    }

    private float WorkBack(float delta)
    {
        var step = -Math.Clamp(_strayed, -ReturnSpeed * delta, ReturnSpeed * delta);
        _strayed += step;
        return step;
    }
}
