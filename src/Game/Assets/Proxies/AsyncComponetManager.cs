namespace Game.Assets;

/// <summary>The stand-ins for one node's components, in the order in which they were first asked for; the transform is the first.</summary>
public sealed class AsyncComponetManager(AsyncGameObject ago, AsyncTransform transform)
{
    private readonly List<AsyncComponent> _components = [transform];
    private readonly List<AsyncComponent> _willAdd = [];

    public AsyncTransform transform { get; } = transform;

    public T GetComponent<T>(bool addIfNotExist) where T : AsyncComponent
    {
        var component = Find<T>() ?? Register<T>();
        if (!addIfNotExist)
        {
            return component;
        }

        if (ago.isDone)
        {
            component.AddToNode();
        }
        else if (!_willAdd.Contains(component))
        {
            _willAdd.Add(component);
        }

        return component;
    }

    /// <summary>Finds every component on the node that has arrived.</summary>
    public void ValidateComponent() => _components.ForEach(static component => component.SelfComponentValid());

    /// <summary>Completes the node that has arrived, places it and makes the calls that waited for it.</summary>
    public void ProcessComponent()
    {
        _willAdd.ForEach(static component => component.AddToNode());
        _willAdd.Clear();
        ValidateComponent();

        // A call may ask for further components.
        for (var i = 0; i < _components.Count; i++)
        {
            _components[i].Setup();
        }
    }

    public void DisposeComponent()
    {
        _components.ForEach(static component => component.Dispose());
        _components.Clear();
        _willAdd.Clear();
    }

    private T? Find<T>() where T : AsyncComponent
    {
        foreach (var component in _components)
        {
            if (component is T found)
            {
                return found;
            }
        }

        return null;
    }

    private T Register<T>() where T : AsyncComponent
    {
        var component = (T)Activator.CreateInstance(typeof(T), ago)!;
        _components.Add(component);
        if (ago.isDone)
        {
            component.SelfComponentValid();
        }

        return component;
    }
}
