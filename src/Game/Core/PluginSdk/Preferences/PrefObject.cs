namespace VURUD.Plugin.Pref;

/// <summary>Base of stored objects that tell when they have changed themselves.</summary>
public abstract class PrefObject
{
    private Action? _onChange;

    /// <summary>A copy to compare later states with; without one, the object never looks changed.</summary>
    public virtual PrefObject Clone() => this;

    public virtual bool IsEqual(PrefObject? other) => Equals(other);

    public void SetChangeListener(Action? onChange) => _onChange = onChange;

    /// <summary>To be called after each change, which is then saved.</summary>
    protected void OnDataChange() => _onChange?.Invoke();
}
