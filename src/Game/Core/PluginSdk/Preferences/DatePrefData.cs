/*
 * Stores a DateTime as round-trip text through PrefUtil, and writes on every set, even an
 * unchanged one.
 */
namespace VURUD.Plugin.Pref;

/// <summary>A stored time.</summary>
public sealed class DatePrefData(string key, DateTime defVal) : PrefData<DateTime>(key, defVal)
{
    protected override DateTime Get(string key, DateTime defVal) => PrefUtil.GetDate(key, defVal);

    protected override void Set(string key, DateTime val) => PrefUtil.SetDate(key, val);
}
