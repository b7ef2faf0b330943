namespace VURUD.Plugin.Pref;

/// <summary>A stored whole number. An unchanged one is not written again.</summary>
public sealed class IntPrefData(string key, int defVal) : PrefData<int>(key, defVal)
{
    protected override int Get(string key, int defVal) => PrefUtil.GetInt(key, defVal);

    protected override void Set(string key, int val)
    {
        if (val != Data)
        {
            PrefUtil.SetInt(key, val);
        }
    }
}
