namespace LogicUtils;

/// <summary>One behaviour of a <see cref="LogicEntity"/>: created at once, initialized at the start of the next update step.</summary>
public abstract class LogicComponent : IAutoCleanerContainer
{
    private readonly AutoCleanerHelper _autoCleaners = new();

    public LogicEntity Entity { get; private set; } = null!;

    public LogicEnvironment Environment { get; private set; } = null!;

    public bool Initialized { get; private set; }

    public bool Destoryed { get; private set; }

    /// <summary>Unset until the first <see cref="SetEnable"/>.</summary>
    public bool? Enabled { get; private set; }

    public virtual bool Valid => Initialized && !Destoryed;

    public virtual void RegisterAutoCleaner(IAutoCleaner? cleaner) => _autoCleaners.RegisterAutoCleaner(cleaner);

    public void SetEnvironment(LogicEntity entity)
    {
        Entity ??= entity;
        Environment = entity.Environment;
    }

    public void Initialize()
    {
        if (!Initialized)
        {
            OnInitialize();
            Initialized = true;
        }
    }

    public void SetEnable(bool flag)
    {
        if (Enabled == flag)
        {
            return;
        }

        Enabled = flag;
        if (flag)
        {
            OnEnable();
        }
        else
        {
            OnDisable();
        }
    }

    public void Destory()
    {
        if (!Destoryed)
        {
            _autoCleaners.Clean(this);
            OnDestroy();
            Destoryed = true;
        }
    }

    public virtual void OnCreate()
    {
    }

    /// <summary>The entity is handed out by a pool; the first time this comes before <see cref="OnInitialize"/>.</summary>
    public virtual void OnProvide()
    {
    }

    /// <summary>The entity has gone back to its pool.</summary>
    public virtual void OnRecycle()
    {
    }

    public virtual void OnEnable()
    {
    }

    public virtual void OnDisable()
    {
    }

    protected virtual void OnInitialize()
    {
    }

    protected virtual void OnDestroy()
    {
    }
}
