namespace Game.Core;

/// <summary>A one-shot value: reading it puts the default back, so what is written once is seen once.</summary>
public sealed class TriggerValue<T>(T defaultValue)
    where T : struct
{
    private T _default = defaultValue;
    private T _value;

    public T Value
    {
        get
        {
            var value = _value;
            Reset();
            return value;
        }

        set => _value = value;
    }

    public void SetDefault(T value) => _default = value;

    public void Reset() => _value = _default;
}
