namespace Game.Assets;

/// <summary>An instance of an object template that is being made or was made. Disposing it gives the instance up.</summary>
public sealed class InstantiateOperation(string path) : IDisposable
{
    public string path { get; } = path;

    /// <summary>The instance, from when it is made until it is given up.</summary>
    public Node? gameObject { get; private set; }

    /// <summary>Whether the instance was given up, or there is no such template.</summary>
    public bool isDestroyed { get; private set; }

    public bool isDone { get; private set; }

    public void Dispose() => ResourceFacade.GetInstance().Release(this);

    internal void Finish(Node instance) => (gameObject, isDone) = (instance, true);

    internal void Destroy() => (gameObject, isDestroyed, isDone) = (null, true, true);
}
