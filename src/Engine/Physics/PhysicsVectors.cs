/*
 * Converts vectors between engine and physics library, component by component, without scaling.
 */
using PhysicsVector = nkast.Aether.Physics2D.Common.Vector2;

namespace Engine.Physics;

internal static class PhysicsVectors
{
    public static PhysicsVector ToPhysics(this Vector2 vector) => new(vector.X, vector.Y);

    public static Vector2 ToEngine(this PhysicsVector vector) => new(vector.X, vector.Y);
}
