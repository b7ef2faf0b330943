namespace VURUD.Plugin.Pref;

/// <summary>A preference held in memory, which writes every change through and tells whether it changed since the last look.</summary>
public abstract class PrefData<T>
{
    private readonly string _key;

    protected PrefData(string key, T defVal)
    {
        _key = key;
        Data = LastValue = Get(key, defVal);
    }

    public Signal ValueChanged { get; } = new();

    /// <summary>Setting it saves and raises the event even when the value stays the same.</summary>
    public T Value
    {
        get => Data;
        set
        {
            Set(_key, value);
            Data = value;
            OnValueChanged();
        }
    }

    /// <summary>What <see cref="IsChanged"/> compares with.</summary>
    public T LastValue { get; set; }

    public virtual bool IsChanged => !EqualityComparer<T>.Default.Equals(LastValue, Data);

    protected T Data { get; private set; }

    public static implicit operator T(PrefData<T> pref) => pref.Value;

    public virtual void ResetLastValue() => LastValue = Data;

    public void Save()
    {
        Set(_key, Data);
        PrefUtil.Save();
    }

    public virtual void OnValueChanged()
    {
        PrefUtil.Save();
        ValueChanged.Raise();
    }

    protected abstract T Get(string key, T defVal);

    protected abstract void Set(string key, T val);
}
