namespace Game.Assets;

/// <summary>Stands for the solid body of a node. One that arrives has only the constraints and the gravity that were set here.</summary>
public sealed class AsyncRigidbody(AsyncGameObject owner) : AsyncComponent<SolidBody>(owner)
{
    private BodyConstraints _constraints;
    private bool _useGravity;

    public BodyConstraints constraints
    {
        set
        {
            _constraints = value;
            Component?.Constraints = value;
        }
    }

    public bool useGravity
    {
        set
        {
            _useGravity = value;
            Component?.UsesGravity = value;
        }
    }

    protected override void OnSetup()
    {
        Component?.Constraints = _constraints;
        Component?.UsesGravity = _useGravity;
    }
}
