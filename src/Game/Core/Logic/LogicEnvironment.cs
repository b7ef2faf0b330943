namespace LogicUtils;

/// <summary>
/// The world of one mini game. Its owner registers schedulers and services, calls <see cref="Update"/> every frame and disposes it.
/// The first three frames initialize; each later one destroys queued entities, initializes new components and runs the schedulers.
/// </summary>
public sealed class LogicEnvironment : IDisposable
{
    private readonly OrderedDictionary<Type, LogicService> _services = [];
    private readonly OrderedDictionary<Type, LogicScheduler> _schedulers = [];
    private readonly HashSet<LogicEntity> _entities = [];
    private readonly Queue<LogicEntity> _destroyQueue = [];
    private readonly List<LogicEntity> _entitySnapshot = [];
    private LogicScheduler[] _schedulerTraversal = [];
    private int _lastUniqueId;
    private bool _stageFailed;

    public bool InitializedScheduler { get; private set; }

    public bool InitializedService { get; private set; }

    public bool Initialized { get; private set; }

    public bool Disposed { get; private set; }

    /// <summary>Files the service under <typeparamref name="T"/>; the first registration of a type wins.</summary>
    public void RegisterService<T>(T service)
        where T : LogicService
    {
        if (_services.TryAdd(typeof(T), service))
        {
            service.Environment = this;
        }
    }

    /// <summary>Files the scheduler under <typeparamref name="T"/>; the first registration of a type wins.</summary>
    public void RegisterScheduler<T>(T scheduler)
        where T : LogicScheduler
    {
        if (_schedulers.TryAdd(typeof(T), scheduler))
        {
            scheduler.Environment = this;
        }
    }

    public T GetService<T>()
        where T : LogicService => _services.TryGetValue(typeof(T), out var service) ? (T)service : throw Missing(typeof(T));

    public T GetScheduler<T>()
        where T : LogicScheduler => _schedulers.TryGetValue(typeof(T), out var scheduler) ? (T)scheduler : throw Missing(typeof(T));

    public int ProvideUniqueID() => ++_lastUniqueId;

    public LogicEntity InstantiateEntity()
    {
        var entity = new LogicEntity(this);
        _entities.Add(entity);
        return entity;
    }

    public T InstantiateEntityWithComponent<T>()
        where T : LogicComponent, new() => InstantiateEntity().AddComponent<T>();

    /// <summary>Has the entity destroyed at the start of the next update step.</summary>
    public void RegisterEntityDestory(LogicEntity entity)
    {
        if (!_entities.Contains(entity))
        {
            DebugLog.Error(" >>>> 存在未管理的实例");
            return;
        }

        _destroyQueue.Enqueue(entity);
    }

    /// <summary>One frame. An error ends the frame's step and is logged; the world goes on with the next frame.</summary>
    public void Update()
    {
        if (Disposed)
        {
            return;
        }

        try
        {
            if (Initialized)
            {
                UpdateProcess();
            }
            else
            {
                InitializeProcess();
            }
        }
        catch (Exception error)
        {
            _stageFailed = true;
            Log.Exception(error, nameof(LogicEnvironment));
        }
    }

    /// <summary>Ends entities, then services, then schedulers, so that each can still reach what it depends on.</summary>
    public void Dispose()
    {
        foreach (var entity in _entities.ToArray())
        {
            entity.OnDestroy();
        }

        _entities.Clear();
        _destroyQueue.Clear();
        foreach (var service in _services.Values)
        {
            service.Dispose();
        }

        _services.Clear();
        foreach (var scheduler in _schedulers.Values)
        {
            scheduler.Dispose();
        }

        _schedulers.Clear();
        Disposed = true;
    }

    private static InvalidOperationException Missing(Type type) => new($" >>>> {type.FullName} 不存在");

    private void InitializeProcess()
    {
        if (InitializedService || _stageFailed)
        {
            Initialized = true;
        }
        else if (InitializedScheduler)
        {
            InitializeServices();
        }
        else
        {
            InitializeSchedulers();
        }
    }

    private void InitializeSchedulers()
    {
        RegisterScheduler(new SchedulerUpdateService());
        _schedulerTraversal = [.. _schedulers.Values.OrderBy(scheduler => scheduler.Order)];
        foreach (var scheduler in _schedulerTraversal)
        {
            scheduler.Initialize();
        }

        InitializedScheduler = true;
    }

    private void InitializeServices()
    {
        foreach (var service in _services.Values)
        {
            service.Initialize();
        }

        InitializedService = true;
    }

    private void UpdateProcess()
    {
        while (_destroyQueue.TryDequeue(out var entity))
        {
            if (_entities.Remove(entity))
            {
                entity.OnDestroy();
            }
        }

        // A copy, so that a component may create entities while it initializes.
        _entitySnapshot.Clear();
        _entitySnapshot.AddRange(_entities);
        _entitySnapshot.ForEach(static entity => entity.Initialize());
        for (var i = 0; i < _schedulerTraversal.Length && !Disposed; i++)
        {
            _schedulerTraversal[i].Update();
        }
    }
}
