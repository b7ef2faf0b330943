using Game.Events.PurchaseEvents;

namespace Game.Events.Stomp;

public static class MonsterStompUtils
{
    /// <summary>Moves a sprite a step towards a point, facing that way, or the other way while it is pushed.</summary>
    /// <returns>Whether it is closer to the point than the deviation.</returns>
    public static bool MoveStep(
        SpriteContainer sprite, Vector2 target, float speed, float delta, bool reverse = false, float deviation = 0.01f)
    {
        var (from, step) = (sprite.Position, speed * delta);
        var isInReach = Vector2.DistanceSquared(from, target) <= Square(step);
        sprite.Position = isInReach ? target : from + (Vector2.Normalize(target - from) * step);
        if (sprite.Position != from)
        {
            sprite.Facing = sprite.Position.X > from.X != reverse ? Facing.Right : Facing.Left;
        }

        return CheckArrival(sprite.Position, target, deviation);
    }

    public static bool CheckArrival(Vector2 position, Vector2 target, float deviation) =>
        Vector2.DistanceSquared(position, target) < Square(deviation);

    public static float Square(float a) => a * a;

    /// <summary>The point at a distance from the middle, turned anticlockwise from straight up.</summary>
    public static Vector2 Around(float distance, float degrees)
    {
        var (sin, cos) = float.SinCos(float.DegreesToRadians(degrees));
        return new Vector2(-sin, cos) * distance;
    }

    /// <summary>Whether a player has the points from which an event's leaderboard lists them and lets them in.</summary>
    public static bool CheckOpenRank(long curExp) => curExp >= PurchaseEventRanking.Threshold;
}
