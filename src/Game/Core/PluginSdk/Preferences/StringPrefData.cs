/*
 * Stores a text unchanged, but deletes the key for null, so that the next load gives the default;
 * an empty text stays stored as such.
 */
namespace VURUD.Plugin.Pref;

/// <summary>A stored text; null removes it.</summary>
public class StringPrefData(string key, string? defVal) : PrefData<string?>(key, defVal)
{
    protected override string? Get(string key, string? defVal) => PrefUtil.GetString(key, defVal);

    protected override void Set(string key, string? val)
    {
        if (val is null)
        {
            PrefUtil.DeleteKey(key);
        }
        else
        {
            PrefUtil.SetString(key, val);
        }
    }
}
