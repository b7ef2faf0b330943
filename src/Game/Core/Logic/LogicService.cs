namespace LogicUtils;

/// <summary>A world-wide helper of a <see cref="LogicEnvironment"/>, initialized one frame after the schedulers.</summary>
public abstract class LogicService : IAutoCleanerContainer
{
    private readonly AutoCleanerHelper _autoCleaners = new();

    /// <summary>Set by the first registration; later writes are ignored.</summary>
    public LogicEnvironment Environment { get; set => field ??= value; } = null!;

    public bool Initialized { get; private set; }

    public bool Disposed { get; private set; }

    public virtual bool Valid => Initialized && !Disposed;

    public virtual void RegisterAutoCleaner(IAutoCleaner? cleaner) => _autoCleaners.RegisterAutoCleaner(cleaner);

    public void Initialize()
    {
        if (!Initialized)
        {
            OnInitialize();
            Initialized = true;
        }
    }

    public void Dispose()
    {
        if (!Disposed)
        {
            _autoCleaners.Clean(this);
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
}
