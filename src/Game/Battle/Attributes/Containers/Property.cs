namespace Game.Battle;

/// <summary>One live attribute value. Every write tells the listeners, also a write of the same value.</summary>
public sealed class Property(int type, OperationData initial = default)
{
    private OperationData _value = initial;

    /// <summary>Called with the attribute id and the new value.</summary>
    public event Action<int, OperationData>? OnValueChanged;

    /// <summary>The attribute id.</summary>
    public int type { get; } = type;

    public OperationData value
    {
        get => _value;
        set
        {
            _value = value;
            OnValueChanged?.Invoke(type, value);
        }
    }
}
