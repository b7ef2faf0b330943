using System.Numerics;

namespace Game.Modes.Fishing;

/// <summary>A fish that swims from one random point of its water to the next, and rests in between.</summary>
public sealed class FishSwim : Image
{
    private const float TurnSpeed = 8;

    private FishingItemTableData? _item;
    private Vector2? _goal;
    private float _speed;
    private float _rest;
    private float _facing = 1;
    private float _clock = Rng.Cosmetic.Range(0, MathF.Tau);

    public void Show(FishingItemTableData item, float zoom = 1)
    {
        (_item, _goal) = (item, null);
        Show(item.UIIcon);
        Width = Height = item.Radius * 2 * zoom;
    }

    protected override void Tick(float seconds)
    {
        base.Tick(seconds);
        if (_item == null || Parent is not Widget { Size.X: > 0 } water)
        {
            return;
        }

        if (_goal == null)
        {
            _goal = LocalPosition = RandomPoint(_item, water.Size);
        }

        _clock += seconds * (_rest > 0 ? 2 : 7);
        LocalRotation = MathF.Sin(_clock) * 4;
        if (_item.CanSwim && (_rest -= seconds) <= 0)
        {
            Swim(_item, _goal.Value - LocalPosition, seconds, water.Size);
        }

        LocalScale = new Vector2(float.Lerp(LocalScale.X, _facing, Math.Min(1, TurnSpeed * seconds)), 1);
    }

    // Points are offsets from the middle of the water.
    private Vector2 RandomPoint(FishingItemTableData item, Vector2 water) =>
        new Vector2(Rng.Cosmetic.Range(-0.5f, 0.5f), Rng.Cosmetic.Range(item.Ymin, item.Ymax) - 0.5f) * (water - Size);

    private void Swim(FishingItemTableData item, Vector2 way, float seconds, Vector2 water)
    {
        if (way.Length() > _speed * seconds)
        {
            LocalPosition += Vector2.Normalize(way) * _speed * seconds;
            _facing = way.X < 0 ? -1 : 1;
            return;
        }

        var restLimits = (Least: FishBaseConfig.Float(FishParameter.SwimRest), Most: FishBaseConfig.Float(FishParameter.SwimRest, 2));
        _rest = _speed > 0 ? Rng.Cosmetic.Range(restLimits.Least, restLimits.Most) : 0;
        (_goal, _speed) = (RandomPoint(item, water), Rng.Cosmetic.Range(item.SpeedMin, item.SpeedMax));
    }
}
