namespace VURUD.Plugin.Pref;

/// <summary>A stored flag. An unchanged one is not written again.</summary>
public sealed class BoolPrefData(string key, bool defVal) : PrefData<bool>(key, defVal)
{
    protected override bool Get(string key, bool defVal) => PrefUtil.GetBool(key, defVal);

    protected override void Set(string key, bool val)
    {
        if (val != Data)
        {
            PrefUtil.SetBool(key, val);
        }
    }
}
