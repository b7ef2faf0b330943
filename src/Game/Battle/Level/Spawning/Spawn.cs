using Scheduler;

namespace SpawnRuntime;

/// <summary>A timed source of births: each birth follows a random pause, for as long as the source may hatch.</summary>
public abstract class Spawn(SpawnData data, Action<Spawn> onBirth, SpawnAdaptor nests)
{
    private bool _isBusy;

    public SpawnData SpawnData { get; } = data;

    public SpawnAdaptor Nests { get; } = nests;

    public bool Enable { get; set; }

    /// <summary>The births left in this wave.</summary>
    protected int Remaining { get; private set; } = data.Count;

    /// <summary>Owns the timers and listeners of a launched spawn.</summary>
    protected Scope Running { get; } = new();

    public virtual void Launch()
    {
        Enable = true;
        Hatch();
    }

    /// <summary>Stops everything pending and restores the counts.</summary>
    public virtual void Reset()
    {
        Running.Dispose();
        _isBusy = false;
        Remaining = SpawnData.Count;
    }

    public abstract bool HasFinished();

    /// <summary>Takes the unit table id of the next birth.</summary>
    public abstract int GetDerivant();

    protected virtual bool CanHatch() => (SpawnData.IgnoreCount || Remaining > 0) && !_isBusy && Enable;

    protected virtual void Hatch()
    {
        if (CanHatch())
        {
            _isBusy = true;
            Running.After(RandomTime(), OnDue, TimeType.UpdateTimeConsiderPause);
        }
    }

    private int RandomTime()
    {
        var first = (int)SpawnData.MINIntervalMillisecondTime;
        var second = (int)SpawnData.MAXIntervalMillisecondTime;
        return Rng.Range(Math.Min(first, second), Math.Max(first, second));
    }

    private void OnDue()
    {
        if (!Enable)
        {
            return;
        }

        Remaining--;
        onBirth(this);
        _isBusy = false;
        Enable &= Remaining != 0;
        Hatch();
    }
}
