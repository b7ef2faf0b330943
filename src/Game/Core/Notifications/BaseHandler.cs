namespace Game.Core;

/// <summary>Adds and removes typed listeners on the <see cref="INotify"/> it is bound to.</summary>
public abstract class BaseHandler<T>
    where T : Delegate
{
    private INotify? _notify;

    private INotify Target => _notify ?? throw new InvalidOperationException($"Call {nameof(SetHandler)} first.");

    public virtual void SetHandler(INotify notify) => _notify = notify;

    public virtual void AddListener(T? handler) => Target.Handler = Delegate.Combine(Target.Handler, handler);

    public virtual void RemoveListener(T? handler) => Target.Handler = Delegate.Remove(Target.Handler, handler);
}
