namespace Engine.Physics;

/// <summary>The start of a touch between two bodies, with the speed at which they met.</summary>
public readonly record struct Collision(RigidBody Other, float RelativeSpeed);
