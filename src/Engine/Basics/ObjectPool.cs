namespace Engine;

/// <summary>Keeps objects for reuse, handing out the latest one first; any thread may use it.</summary>
public sealed class ObjectPool<T> where T : class
{
    private readonly Stack<T> _cache = [];
    private readonly Lock _gate = new();

    public required Func<T> OnCreate { get; init; }
    public Action<T>? OnBeforeRequest { get; init; }
    public Action<T>? OnAfterRecycle { get; init; }

    /// <summary>Runs for an object that the pool has no room for, and for all of them when it is cleared.</summary>
    public Action<T>? OnDestroy { get; init; }

    /// <summary>The most objects that are kept; below 1 there is no limit. Lowering it forgets the surplus.</summary>
    public int Capacity
    {
        get;
        set
        {
            lock (_gate)
            {
                field = value;
                while (value > 0 && _cache.Count > value)
                {
                    _cache.Pop();
                }
            }
        }
    }

    public T Request()
    {
        T item;
        lock (_gate)
        {
            item = _cache.TryPop(out var cached) ? cached : OnCreate();
        }

        OnBeforeRequest?.Invoke(item);
        return item;
    }

    /// <summary>Lends an object until the result is disposed.</summary>
    public ObjectPoolDecorator<T> Decorate() => new(this, Request());

    public void Recycle(T? item)
    {
        if (item is null)
        {
            return;
        }

        OnAfterRecycle?.Invoke(item);
        lock (_gate)
        {
            if (Capacity < 1 || _cache.Count < Capacity)
            {
                _cache.Push(item);
            }
            else
            {
                OnDestroy?.Invoke(item);
            }
        }
    }

    public void Clear()
    {
        lock (_gate)
        {
            while (_cache.TryPop(out var item))
            {
                OnDestroy?.Invoke(item);
            }
        }
    }
}
