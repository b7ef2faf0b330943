namespace LogicUtils;

/// <summary>
/// Reuses a mini game's nodes and entities, last in first out. Entities go back in one batch at the start of the next frame.
/// </summary>
/// <param name="build">Makes a new node of the named template, or gives null when there is no such template.</param>
public sealed class ServiceObjectPool(Func<string, Node?> build) : LogicService
{
    private static readonly Vector2 OffScreen = new(19999);

    private readonly Dictionary<string, Stack<Node>> _nodePools = [];
    private readonly Dictionary<Node, string> _templateNames = [];
    private readonly Dictionary<Type, Stack<LogicEntity>> _entityPools = [];
    private readonly List<(Type Key, LogicEntity Entity)> _toRecycle = [];

    /// <summary>A node of the template. A reused one is still inactive and off screen: the caller places and activates it.</summary>
    public Node? ProvideGameObject(string name)
    {
        if (Disposed)
        {
            return null;
        }

        if (_nodePools.TryGetValue(name, out var pool) && pool.TryPop(out var cached))
        {
            return cached;
        }

        if (build(name) is not { } node)
        {
            DebugLog.Error($" >>>> ResourceManager LoadAsset [{name}] 失败");
            return null;
        }

        _nodePools.TryAdd(name, []);
        _templateNames[node] = name;
        return node;
    }

    /// <summary>Takes a node back; one that this pool cannot keep is destroyed.</summary>
    public void RecycleGameObject(Node? instance)
    {
        if (instance is not { IsDestroyed: false })
        {
            return;
        }

        if (Disposed || !_templateNames.TryGetValue(instance, out var name))
        {
            instance.DestroyNow();
            return;
        }

        instance.Position = OffScreen;
        instance.SetActive(false);
        if (!_nodePools[name].Contains(instance))
        {
            _nodePools[name].Push(instance);
        }
    }

    public T? ProvideComponent<T>()
        where T : LogicComponent, new()
    {
        if (Disposed)
        {
            return null;
        }

        if (!_entityPools.TryGetValue(typeof(T), out var pool))
        {
            _entityPools[typeof(T)] = pool = [];
        }

        var entity = pool.TryPop(out var cached) ? cached : Environment.InstantiateEntityWithComponent<T>().Entity;
        entity.OnProvide();
        return entity.GetComponent<T>();
    }

    /// <summary>Has the component's entity go back to the pool of <typeparamref name="T"/>, the type it was provided as.</summary>
    public void RecycleComponent<T>(T? component)
        where T : LogicComponent
    {
        if (component != null && !_toRecycle.Contains((typeof(T), component.Entity)))
        {
            _toRecycle.Add((typeof(T), component.Entity));
        }
    }

    protected override void OnInitialize() => Environment.GetScheduler<SchedulerUpdateService>().RegisterUpdate(this, UpdateService);

    protected override void OnDispose()
    {
        foreach (var node in _nodePools.Values.SelectMany(pool => pool))
        {
            node.DestroyNow();
        }

        _nodePools.Clear();
        _toRecycle.Clear();
    }

    private void UpdateService()
    {
        while (_toRecycle.Count > 0)
        {
            var (key, entity) = _toRecycle[0];
            _toRecycle.RemoveAt(0);
            if (!_entityPools.TryGetValue(key, out var pool))
            {
                Environment.RegisterEntityDestory(entity);
            }
            else if (!pool.Contains(entity))
            {
                entity.OnRecycle();
                pool.Push(entity);
            }
        }
    }
}
