namespace Game.Assets;

/// <summary>Stands for a component of a node that may not have arrived yet.</summary>
public abstract class AsyncComponent(AsyncGameObject owner)
{
    private readonly AsyncCallManager _callMgr = new();
    private bool _disposed;

    public AsyncGameObject gameObject { get; } = owner;

    /// <summary>The kind of component that it stands for.</summary>
    public abstract Type type { get; }

    public bool isDone => gameObject.isDone;

    /// <summary>Keeps a call until the node has arrived and been placed.</summary>
    public void AddCall(Action call) => _callMgr.AddCall(call);

    /// <summary>Looks for the component on the node that has arrived.</summary>
    internal abstract void SelfComponentValid();

    /// <summary>Puts the component on the node that has arrived, if that lacks it.</summary>
    internal abstract void AddToNode();

    internal void Setup()
    {
        OnSetup();
        _callMgr.Setup();
    }

    internal void Dispose()
    {
        if (_disposed)
        {
            return;
        }

        _disposed = true;
        _callMgr.Dispose();
        OnDispose();
    }

    /// <summary>Called on the node's arrival, before the calls that waited for it.</summary>
    protected virtual void OnSetup() { }

    protected virtual void OnDispose() { }
}
