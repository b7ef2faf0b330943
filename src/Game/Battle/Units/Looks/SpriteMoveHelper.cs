namespace Game.Battle;

/// <summary>Walks units to points.</summary>
public static class SpriteMoveHelper
{
    /// <summary>Takes one step and tells whether the unit has arrived. With <paramref name="isLimitInScr"/> it stays in view.</summary>
    public static bool Move(BaseSprite unit, Vector2 target, float speed, float dt, bool isLimitInScr)
    {
        var way = Limit(target, isLimitInScr) - unit.go.Position;
        var (distance, step) = (way.Length(), speed * dt);
        if (distance > step)
        {
            unit.Move(way * (step / distance));
            return false;
        }

        MoveRightNow(unit, target, isLimitInScr);
        return true;
    }

    public static void MoveRightNow(BaseSprite unit, Vector2 target, bool isLimitInScr)
    {
        unit.go.Position = Limit(target, isLimitInScr);
        unit.MoveDone();
    }

    private static Vector2 Limit(Vector2 target, bool toView) =>
        toView && Battlefield.View is var view ? target with { X = Math.Clamp(target.X, view.X, view.MaxX) } : target;
}
