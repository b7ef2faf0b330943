/*
 * Passes a float straight to the store's own float entry through PrefUtil, writing even when it is
 * unchanged.
 */
namespace VURUD.Plugin.Pref;

/// <summary>A stored number.</summary>
public sealed class FloatPrefData(string key, float defVal) : PrefData<float>(key, defVal)
{
    protected override float Get(string key, float defVal) => PrefUtil.GetFloat(key, defVal);

    protected override void Set(string key, float val) => PrefUtil.SetFloat(key, val);
}
