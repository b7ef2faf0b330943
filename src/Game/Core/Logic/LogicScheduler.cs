/*
 * Guards the order of a scheduler's life: Initialize once, Update while valid, Dispose once.
 * Subclasses put their work in the On hooks, and a call in the wrong state is logged and skipped.
 */
namespace LogicUtils;

/// <summary>Runs once per frame of its <see cref="LogicEnvironment"/>, by ascending <see cref="Order"/>.</summary>
public abstract class LogicScheduler
{
    /// <summary>Set by the first registration; later writes are ignored.</summary>
    public LogicEnvironment Environment { get; set => field ??= value; } = null!;

    public bool Initialized { get; private set; }

    public bool Disposed { get; private set; }

    public bool Invalid => !Initialized || Disposed;

    /// <summary>
    /// Equal orders run in order of registration, since LogicEnvironment sorts with a stable
    /// OrderBy.
    /// </summary>
    public virtual int Order => 0;

    public void Initialize()
    {
        if (!Refuses(Initialized, nameof(Initialized)))
        {
            // The flag follows the hook, so Invalid is still true inside it. If the hook throws,
            // later updates are refused.
            OnInitialize();
            Initialized = true;
        }
    }

    public void Update()
    {
        if (!Refuses(Invalid, nameof(Invalid)))
        {
            OnUpdate();
        }
    }

    public void Dispose()
    {
        if (!Refuses(Disposed, nameof(Disposed)))
        {
            OnDispose();
            Disposed = true;
        }
    }

    protected virtual void OnInitialize()
    {
    }

    protected virtual void OnDispose()
    {
    }

    protected abstract void OnUpdate();

    private bool Refuses(bool inWrongState, string state)
    {
        if (inWrongState)
        {
            DebugLog.Error($">>>> {GetType().FullName} {state}");
        }

        return inWrongState;
    }
}
