/*
 * Runs the life cycle of its components in the order they were added. AddComponent creates at once
 * and queues the initialization, which LogicEnvironment triggers through Initialize in its update
 * step.
 */
namespace LogicUtils;

/// <summary>An ordered bag of components in one <see cref="LogicEnvironment"/>.</summary>
public sealed class LogicEntity(LogicEnvironment environment)
{
    private readonly List<LogicComponent> _components = [];
    private readonly Queue<LogicComponent> _initializeQueue = [];

    public LogicEnvironment Environment { get; } = environment;

    public int UniqueID { get; } = environment.ProvideUniqueID();

    public T AddComponent<T>()
        where T : LogicComponent, new()
    {
        var component = new T();
        // Comes before OnCreate so that the hook can use Entity and Environment; GetComponent does
        // not find the component until after the hook.
        component.SetEnvironment(this);
        component.OnCreate();
        _components.Add(component);
        _initializeQueue.Enqueue(component);
        return component;
    }

    public T? GetComponent<T>()
        where T : LogicComponent => (T?)_components.Find(static component => component is T);

    public void Initialize()
    {
        // Components added during an initialization join this same pass.
        while (_initializeQueue.TryDequeue(out var component))
        {
            component.Initialize();
        }
    }

    public void OnProvide() => _components.ForEach(static component => component.OnProvide());

    public void OnRecycle() => _components.ForEach(static component => component.OnRecycle());

    public void OnDestroy()
    {
        // Keeps components that are still waiting from being initialized after their destruction.
        _initializeQueue.Clear();
        _components.ForEach(static component => component.Destory());
    }
}
