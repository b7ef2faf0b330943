/*
 * Moves one fish in straight legs between random goals. Show sets the figure and size and clears
 * the goal; the next Tick places the fish, and later ones count down its rest and call Swim, which
 * on arrival calls Rest for the next goal, speed and pause. Nothing moves until the parent widget
 * has a width, since positions are offsets from its middle.
 */
namespace Game.Modes.Fishing;

/// <summary>A fish that swims from one random point of its water to the next, now fast and now slow, and rests in between.</summary>
public sealed class FishSwim : FigureView
{
    private const string Idle = "idle";
    private const string Slow = "swim";
    private const string Quick = "quick";
    private const float TurnSpeed = 8;
    private const int MostDraws = 10;

    private FishingItemTableData? _item;
    private Vector2? _goal;
    private float _speed;
    private float _rest;
    private float _pace;
    private bool _swimsQuickly;
    private float _facing = 1;

    public void Show(FishingItemTableData item, float zoom = 1)
    {
        if (_item == item)
        {
            return;
        }

        (_item, _goal) = (item, null);
        Figure = item.Resources;
        var room = Actor.Model?.StandingRoom ?? Vector2.One;
        (Width, Height) = (room.X * Scale(), room.Y * Scale());

        // Fits the longer side of the figure to Radius * 2 * zoom: a room of 2 by 1 with radius 50
        // and zoom 1 becomes 100 by 50.
        float Scale() => item.Radius * 2 * zoom / Math.Max(room.X, room.Y);
    }

    protected override void Tick(float seconds)
    {
        base.Tick(seconds);
        if (_item == null || Parent is not Widget { Size.X: > 0 } water)
        {
            return;
        }

        // Goal and position start out equal, so the first Swim finds no way left and Rest chooses
        // a real goal.
        _goal ??= LocalPosition = LonelyPoint(_item, water);
        if (_item.CanSwim && (_rest -= seconds) <= 0)
        {
            Swim(_item, _goal.Value - LocalPosition, seconds, water.Size);
        }

        LocalScale = new Vector2(float.Lerp(LocalScale.X, _facing, Math.Min(1, TurnSpeed * seconds)), 1);
    }

    private void Swim(FishingItemTableData item, Vector2 way, float seconds, Vector2 water)
    {
        // A way no longer than this frame's step counts as arrival, which also keeps a zero vector
        // from Normalize.
        if (way.Length() <= _speed * seconds)
        {
            Rest(item, water);
            return;
        }

        LocalPosition += Vector2.Normalize(way) * _speed * seconds;
        _facing = way.X < 0 ? -1 : 1;
        if ((_pace -= seconds) <= 0)
        {
            Motion = _swimsQuickly ? Quick : Slow;
            (_pace, _swimsQuickly) = (item.AnimationTime, !_swimsQuickly);
        }
    }

    private void Rest(FishingItemTableData item, Vector2 water)
    {
        // The speed is 0 until a first leg has been drawn, so a new fish sets off without a pause.
        // A pace of 0 makes the next Swim choose its motion at once.
        var (least, most) = (FishBaseConfig.Float(FishParameter.SwimRest), FishBaseConfig.Float(FishParameter.SwimRest, 2));
        (_rest, _pace, Motion) = (_speed > 0 ? Rng.Cosmetic.Range(least, most) : 0, 0, Idle);
        (_goal, _speed) = (FarPoint(item, water), Rng.Cosmetic.Range(item.SpeedMin, item.SpeedMax));
    }

    // In narrow water no point may be far enough; then any will do.
    private Vector2 FarPoint(FishingItemTableData item, Vector2 water)
    {
        var point = RandomPoint(item, water);
        for (var draw = 1; draw < MostDraws && Vector2.Distance(point, LocalPosition) < item.SwimMinLength; draw++)
        {
            point = RandomPoint(item, water);
        }

        return point;
    }

    // A tank that has just been opened is not a crowd in the middle.
    private Vector2 LonelyPoint(FishingItemTableData item, Widget water)
    {
        var others = water.Children.OfType<FishSwim>().Where(fish => fish._goal != null).ToList();
        // Of ten random points, takes the one whose nearest neighbour is farthest away; without
        // neighbours all score 0 and the first one wins.
        return Enumerable.Range(0, MostDraws).Select(_ => RandomPoint(item, water.Size))
            .MaxBy(point => others.Select(fish => Vector2.Distance(point, fish.LocalPosition)).DefaultIfEmpty().Min());
    }

    // Points are offsets from the middle of the water.
    private Vector2 RandomPoint(FishingItemTableData item, Vector2 water) =>
        new Vector2(Rng.Cosmetic.Range(-0.5f, 0.5f), Rng.Cosmetic.Range(item.Ymin, item.Ymax) - 0.5f) * (water - Size);
}
