namespace Engine.Physics;

/// <summary>The movements that a body does not make, whatever pushes it.</summary>
[Flags]
public enum BodyConstraints
{
    None = 0,
    FreezeX = 1,
    FreezeY = 2,
    FreezeRotation = 4,
}
