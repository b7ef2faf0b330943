namespace Engine;

/// <summary>An object on loan from a pool; disposing gives it back.</summary>
public readonly record struct ObjectPoolDecorator<T>(ObjectPool<T>? Pool, T Value) : IDisposable where T : class
{
    public void Dispose() => Pool?.Recycle(Value);
}
