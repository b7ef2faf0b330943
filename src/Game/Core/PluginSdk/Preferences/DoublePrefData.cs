/*
 * Stores a double as text through PrefUtil, which spares it narrowing to float; every set writes,
 * changed or not.
 */
namespace VURUD.Plugin.Pref;

/// <summary>A stored number of double precision.</summary>
public sealed class DoublePrefData(string key, double defVal) : PrefData<double>(key, defVal)
{
    protected override double Get(string key, double defVal) => PrefUtil.GetDouble(key, defVal);

    protected override void Set(string key, double val) => PrefUtil.SetDouble(key, val);
}
