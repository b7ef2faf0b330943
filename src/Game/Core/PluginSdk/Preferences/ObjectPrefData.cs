namespace VURUD.Plugin.Pref;

/// <summary>A stored object. A <see cref="PrefObject"/> is also saved whenever it reports a change of its own.</summary>
public class ObjectPrefData<T> : PrefData<T?>
{
    public ObjectPrefData(string key, T? defVal) : base(key, defVal)
    {
        Listen();
        ResetLastValue();
    }

    public override bool IsChanged => LastValue is PrefObject last ? !last.IsEqual(Value as PrefObject) : base.IsChanged;

    public override void ResetLastValue() => LastValue = Value is PrefObject current ? (T)(object)current.Clone() : Value;

    public override void OnValueChanged()
    {
        Listen();
        base.OnValueChanged();
    }

    protected override T? Get(string key, T? defVal) => PrefUtil.GetObject(key, defVal);

    protected override void Set(string key, T? val) => PrefUtil.SetObject(key, val);

    private void Listen()
    {
        if (Value is PrefObject current)
        {
            current.SetChangeListener(() => OnObjDataChanged(current));
        }
    }

    // An object that has been replaced may still change.
    private void OnObjDataChanged(PrefObject changed)
    {
        if (ReferenceEquals(changed, Value))
        {
            Value = Value;
        }
    }
}
