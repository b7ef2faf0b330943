namespace Game.Assets;

/// <summary>Stands for a node that may not have arrived yet: what is set, called and placed here reaches the node when it does.</summary>
public sealed class AsyncGameObject : IDisposable
{
    private readonly AsyncCallManager _callMgr = new();
    private readonly AsyncComponetManager _compMgr;
    private readonly string _originName = "";
    private InstantiateOperation? _operation;
    private Action<AsyncGameObject>? _callback;
    private string _name;
    private bool _disposed;

    // A part of a template that nobody has switched stays as it is in the template.
    private bool? _active;

    /// <summary>Wraps a node that exists.</summary>
    public AsyncGameObject(Node node, AsyncGameObject? parent)
    {
        (createType, gameObject, isDone, _name) = (AgoCreateType.Hierarchy, node, true, node.Name);
        _compMgr = new AsyncComponetManager(this, new AsyncTransform(this, parent?.transform));
    }

    /// <summary>Has an instance of an object template made.</summary>
    public AsyncGameObject(string prefabName, AsyncTransform? parent, Action<AsyncGameObject>? callback)
    {
        (createType, this.prefabName, _name, _active, _callback) = (AgoCreateType.Asset, prefabName, prefabName, true, callback);
        _operation = ResourceFacade.GetInstance().Instantiate(prefabName, OnLoadFinish);
        _compMgr = new AsyncComponetManager(this, new AsyncTransform(this, parent) { prsMode = AsyncPrsMode.Setting });
    }

    /// <summary>Stands for a named child in an instance that is awaited.</summary>
    public AsyncGameObject(AsyncTransform parent, string name)
    {
        (createType, _name, _originName) = (AgoCreateType.AssetChild, name, name);
        _compMgr = new AsyncComponetManager(this, new AsyncTransform(this, parent));
    }

    public AgoCreateType createType { get; }

    public string prefabName { get; } = "";

    /// <summary>Free for the owner's use.</summary>
    public object? userData { get; set; }

    /// <summary>Whether the node is there.</summary>
    public bool isDone { get; private set; }

    public Node? gameObject { get; private set; }

    public AsyncTransform transform => _compMgr.transform;

    public string name
    {
        get => gameObject?.Name ?? _name;
        set
        {
            _name = value;
            gameObject?.Name = value;
        }
    }

    public bool active
    {
        get => gameObject?.Active ?? _active ?? true;
        set
        {
            _active = value;
            gameObject?.Active = value;
        }
    }

    public bool activeSelf => active;

    public bool activeInHierarchy => gameObject?.ActiveInTree ?? (active && transform.parent?.gameObject.activeInHierarchy != false);

    private bool IsAwaitedPart => createType == AgoCreateType.AssetChild && !isDone;

    /// <summary>Whether it waits in the <see cref="AgoPool"/> to be used again.</summary>
    internal bool IsPooled { get; set; }

    public void SetActive(bool value) => active = value;

    /// <summary>Like <see cref="GetComponent"/>, and the node gets the component if it has none.</summary>
    public T AddComponent<T>() where T : AsyncComponent => _compMgr.GetComponent<T>(addIfNotExist: true);

    public T GetComponent<T>(bool addIfNotExist) where T : AsyncComponent => _compMgr.GetComponent<T>(addIfNotExist);

    /// <summary>Finds a component on the node or below it, once that is there; without one the callback gets null.</summary>
    public void GetComponentInChildren<TComponent, TProxy>(Action<TProxy?> callback)
        where TComponent : Component
        where TProxy : AsyncComponent
    {
        if (gameObject == null)
        {
            _callMgr.AddCall(() => GetComponentInChildren<TComponent, TProxy>(callback));
            return;
        }

        callback(AgoManager.GetInstance().Convert(gameObject.GetBelow<TComponent>(includeInactive: true)?.Node)?.GetComponent<TProxy>());
    }

    /// <summary>Finds the components on active nodes, here and below, once the node is there.</summary>
    public void GetComponentsInChildren<TComponent, TProxy>(Action<TProxy[]> callback)
        where TComponent : Component
        where TProxy : AsyncComponent
    {
        if (gameObject == null)
        {
            _callMgr.AddCall(() => GetComponentsInChildren<TComponent, TProxy>(callback));
            return;
        }

        callback([
            .. gameObject.GetAllBelow<TComponent>()
                .Where(component => component.Node.ActiveInTree)
                .Select(component => AgoManager.GetInstance().Convert(component.Node)!.GetComponent<TProxy>()),
        ]);
    }

    /// <summary>Gives the node up, or back to the pool if that has room for it.</summary>
    public void Dispose()
    {
        if (_disposed || IsPooled)
        {
            return;
        }

        if (createType == AgoCreateType.Asset && AgoManager.GetInstance().pool.HasSpace(prefabName))
        {
            Recycle();
            return;
        }

        if (IsAwaitedPart)
        {
            Log.Error("不能删除未完成ago的孩子" + name);
            return;
        }

        var (node, operation) = (gameObject, _operation);
        Forget();
        operation?.Dispose();
        if (createType == AgoCreateType.Hierarchy)
        {
            ResourceFacade.GetInstance().Release(node!);
        }
    }

    /// <summary>Called when the parent is given up, and its node with everything below.</summary>
    internal void OnParentDispose()
    {
        if (createType == AgoCreateType.Asset)
        {
            Dispose();
        }
        else
        {
            Forget();
        }
    }

    /// <summary>Takes a pooled one into use again, as if it had just been made.</summary>
    internal void Reuse(AsyncTransform? parent, Action<AsyncGameObject>? callback)
    {
        (IsPooled, _callback, name, active) = (false, callback, prefabName, true);
        transform.SetParent(parent);
        (transform.localPosition, transform.localRotation, transform.localScale) = (Vector2.Zero, 0, Vector2.One);
        transform.prsMode = AsyncPrsMode.Setting;
        if (isDone)
        {
            Stage.Post(TellCreator);
        }
    }

    private void OnLoadFinish(Node? node)
    {
        if (_disposed)
        {
            return;
        }

        if (node == null)
        {
            Log.Error($"What arrived for {transform.parent?.gameObject.name} has no child '{_originName}'.");
            return;
        }

        (gameObject, isDone, node.Name) = (node, true, _name);
        _compMgr.ProcessComponent();
        // A part of another template that was moved here has arrived already.
        foreach (var child in transform.GetChildren().Where(child => child.gameObject.IsAwaitedPart).ToList())
        {
            child.gameObject.OnLoadFinish(node.Find(child.gameObject._originName));
        }

        _callMgr.Setup();
        node.Active = _active ?? node.Active;
        TellCreator();
    }

    private void TellCreator()
    {
        var callback = _callback;
        _callback = null;
        callback?.Invoke(this);
    }

    private void Recycle()
    {
        transform.SetParent(null);
        _callMgr.Dispose();
        (IsPooled, active, userData, _callback) = (true, false, null, null);
        AgoManager.GetInstance().pool.Recycle(this);
    }

    private void Forget()
    {
        AgoManager.GetInstance().Remove(this);
        _callMgr.Dispose();
        _compMgr.DisposeComponent();
        (userData, _callback, gameObject, _operation, _disposed) = (null, null, null, null, true);
    }
}
