/*
 * Loads the tuning table into one dictionary and serves it through a typed getter per value type.
 * CacheConfig has to run before the getters find anything. A getter's result tells whether the key
 * exists, which the fallback value alone cannot.
 */
using BehaviorTree;

namespace Game.Battle;

/// <summary>The tuning values of the trees, by key and type. A key that is missing gives the lowest value of its type.</summary>
public sealed class BTTableDataCache : ITableCache
{
    public const string TableName = "behaviortree_key";

    /// <summary>
    /// The type is part of the key, so a Float and an Int row may share a name without clashing.
    /// </summary>
    private readonly Dictionary<(ParameterType Type, string Key), object> _values = [];

    public void CacheConfig()
    {
        foreach (var row in TableDatas.GetRows(TableName))
        {
            var type = (ParameterType)row.Int("Type");
            object? value = type switch
            {
                ParameterType.Float => row.Float("FloatValue"),
                ParameterType.Int => row.Int("IntValue"),
                ParameterType.Long => row.Long("LongValue"),
                ParameterType.Bool => row.Bool("BoolValue"),
                ParameterType.String => row.Text("StringValue"),
                _ => null,
            };
            // Rows of an unknown type are skipped silently. Of two rows with equal type and key
            // the first stays, and the second is logged.
            if (value != null && !_values.TryAdd((type, row.Text("EnName")), value))
            {
                Log.Error($"{TableName} row {row.ID}: the key \"{row.Text("EnName")}\" is taken");
            }
        }
    }

    public bool TryGetFloatConfig(string key, out float value) => TryGet(ParameterType.Float, key, float.MinValue, out value);

    public bool TryGetIntConfig(string key, out int value) => TryGet(ParameterType.Int, key, int.MinValue, out value);

    public bool TryGetLongConfig(string key, out long value) => TryGet(ParameterType.Long, key, long.MinValue, out value);

    public bool TryGetBoolConfig(string key, out bool value) => TryGet(ParameterType.Bool, key, false, out value);

    public bool TryGetStringConfig(string key, out string? value) => TryGet(ParameterType.String, key, null, out value);

    private bool TryGet<T>(ParameterType type, string key, T missing, out T value)
    {
        var found = _values.TryGetValue((type, key), out var stored);
        // The cast unboxes, so T must be exactly the type that CacheConfig stored for this
        // ParameterType.
        value = found ? (T)stored! : missing;
        return found;
    }
}
