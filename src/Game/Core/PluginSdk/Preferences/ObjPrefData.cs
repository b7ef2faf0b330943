using VURUD.Util;

namespace VURUD.Plugin.Pref;

/// <summary>A stored object in the JSON of <see cref="ObjParser"/>, which follows <see cref="JsonFieldAttribute"/>.</summary>
public sealed class ObjPrefData<T>(string key, T? defVal) : ObjectPrefData<T>(key, defVal)
{
    protected override T? Get(string key, T? defVal) => PrefUtil.GetObj(key, defVal);

    protected override void Set(string key, T? val) => PrefUtil.SetObj(key, val);
}
