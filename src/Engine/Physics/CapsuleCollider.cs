namespace Engine.Physics;

/// <summary>Gives the <see cref="SolidBody"/> of its node a round head and foot, as wide as the body is.</summary>
public sealed class CapsuleCollider : Component
{
    protected override void OnStart() => Node.Get<SolidBody>()?.RoundOff();
}
