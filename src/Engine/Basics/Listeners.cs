namespace Engine;

/// <summary>An ordered list of callbacks that is copied on change, so that calling them allocates nothing.</summary>
public abstract class Listeners<TListener> where TListener : Delegate
{
    public int Count => Snapshot.Length;

    protected TListener[] Snapshot { get; private set; } = [];

    public void Add(TListener listener) => Snapshot = [.. Snapshot, listener];

    /// <summary>Adds a listener that leaves when its owner ends.</summary>
    public void Add(Scope owner, TListener listener)
    {
        Add(listener);
        owner.Defer(() => Remove(listener));
    }

    /// <summary>Makes this the only listener, as a reused list row needs.</summary>
    public void Set(TListener? listener) => Snapshot = listener is null ? [] : [listener];

    public void Remove(TListener listener)
    {
        var index = Array.IndexOf(Snapshot, listener);
        if (index >= 0)
        {
            Snapshot = [.. Snapshot.AsSpan(0, index), .. Snapshot.AsSpan(index + 1)];
        }
    }

    public void Clear() => Snapshot = [];
}
