namespace Game.Assets;

/// <summary>Makes the stand-ins for nodes, and knows every one that is in use.</summary>
public sealed class AgoManager : SingletonObject<AgoManager>
{
    private readonly List<AsyncGameObject> _agos = [];

    public AgoPool pool { get; } = new();

    /// <summary>The stand-in for a node that exists; its parents get theirs before it.</summary>
    public AsyncGameObject? GetOrCreate(Node? transform)
    {
        // Only the top of the stage has no parent, and nothing is placed relative to that.
        if (transform?.Parent == null)
        {
            return null;
        }

        foreach (var ago in _agos)
        {
            if (ago.gameObject == transform)
            {
                return ago;
            }
        }

        return Add(new AsyncGameObject(transform, GetOrCreate(transform.Parent)));
    }

    public AsyncTransform? Convert(Node? transform) => GetOrCreate(transform)?.transform;

    /// <summary>A stand-in for an instance of a template, which arrives in a later update of the <see cref="ResourceFacade"/>.</summary>
    public AsyncGameObject Create(string prefabName, AsyncTransform? parent, Action<AsyncGameObject>? callback)
    {
        if (pool.Get(prefabName) is { } pooled)
        {
            pooled.Reuse(parent, callback);
            return pooled;
        }

        var ago = Add(new AsyncGameObject(prefabName, parent, callback));
        PrefabTreeManager.GetInstance().BuildAgo(ago);
        return ago;
    }

    /// <summary>The stand-in for a direct child, or null if the parent is there and has no such child.</summary>
    public AsyncGameObject? GetOrCreateChild(AsyncTransform parent, string name)
    {
        if (parent.GetChild(name) is { } child)
        {
            return child.gameObject;
        }

        return parent.isDone ? GetOrCreate(parent.transform?.Find(name)) : Add(new AsyncGameObject(parent, name));
    }

    internal void Remove(AsyncGameObject ago) => _agos.Remove(ago);

    private AsyncGameObject Add(AsyncGameObject ago)
    {
        _agos.Add(ago);
        return ago;
    }
}
