/*
 * Stores ints, floats, strings and big numbers by text key in the maps of one RTSCommonDict, which
 * a feature owns and hands over through the constructor or SetStorage. Calls reach the maps
 * through Dict, so storage has to be set first. Cell overloads turn the cell into text with KeyOf
 * and mostly pass on to the text overloads.
 */
using System.Globalization;

namespace Game.Save;

using Cell = (int X, int Y);

/// <summary>Typed values by text key or map cell, kept in an <see cref="RTSCommonDict"/> of a feature's own model.</summary>
public sealed class DictStorageHelper(RTSCommonDict? dict = null)
{
    private const string MantissaSuffix = "_num";
    private const string ExponentSuffix = "_pow";

    private RTSCommonDict? _dict = dict;

    /// <summary>
    /// Throws when neither the constructor nor SetStorage supplied a storage, so a forgotten setup
    /// shows at the first access.
    /// </summary>
    private RTSCommonDict Dict => _dict ?? throw new InvalidOperationException($"{nameof(SetStorage)} has not been called.");

    public static RTSCommonDict CreateRTSCommonDict() => new();

    public void SetStorage(RTSCommonDict storage) => _dict = storage;

    public void SetInt(string key, int value) => Dict.IntDict[key] = value;

    /// <summary>
    /// Cell (3, -4) is stored under "3_-4". DeleteIntKey(Cell) builds "hp_(3, -4)" instead, so it
    /// leaves this entry in place.
    /// </summary>
    public void SetInt(Cell cell, int value) => SetInt(KeyOf(cell), value);

    public int GetInt(string key, int defaultValue = 0) => Dict.IntDict.GetValueOrDefault(key, defaultValue);

    public int GetInt(Cell cell, int defaultValue = 0) => GetInt(KeyOf(cell), defaultValue);

    public bool HasIntKey(string key) => Dict.IntDict.ContainsKey(key);

    public void DeleteIntKey(string key) => Dict.IntDict.TryRemove(key);

    /// <summary>Removes the hit points that mining keeps for the cell.</summary>
    public void DeleteIntKey(Cell cell) => DeleteIntKey(StorageKeyHelper.GetHpStorageKey(cell));

    public void SetFloat(string key, float value) => Dict.FloatDict[key] = value;

    public float GetFloat(string key, float defaultValue = 0) => Dict.FloatDict.GetValueOrDefault(key, defaultValue);

    /// <summary>
    /// Splits the number over two maps: key "a" becomes "a_num" in FloatDict and "a_pow" in
    /// IntDict. Plain ints and floats share those maps, so their keys must not end that way.
    /// </summary>
    public void SetOperationData(string key, OperationData value)
    {
        SetFloat(key + MantissaSuffix, value.Number);
        SetInt(key + ExponentSuffix, value.Exponent);
    }

    /// <summary>
    /// Needs both halves; if either is missing, the default comes back rather than half a number.
    /// </summary>
    public OperationData GetOperationData(string key, OperationData defaultValue = default) =>
        Dict.FloatDict.TryGetValue(key + MantissaSuffix, out var mantissa)
            && Dict.IntDict.TryGetValue(key + ExponentSuffix, out var exponent)
            ? OperationData.Create(mantissa, exponent)
            : defaultValue;

    /// <summary>
    /// Null is saved as an empty string, so the key exists afterwards and GetString returns ""
    /// instead of its default.
    /// </summary>
    public void SetString(string key, string? value) => Dict.StrDict[key] = value ?? "";

    public void SetString(Cell cell, string? value) => SetString(KeyOf(cell), value);

    public string? GetString(string key) => Dict.StrDict.GetValueOrDefault(key);

    public string? GetString(Cell cell) => GetString(KeyOf(cell));

    public string GetString(string key, string defaultValue) => GetString(key) ?? defaultValue;

    public string GetString(Cell cell, string defaultValue) => GetString(cell) ?? defaultValue;

    public bool HasStringKey(string key) => Dict.StrDict.ContainsKey(key);

    public bool HasStringKey(Cell cell) => HasStringKey(KeyOf(cell));

    public void DeleteStrKey(Cell cell) => Dict.StrDict.TryRemove(KeyOf(cell));

    public void DeleteAll()
    {
        Dict.IntDict.Clear();
        Dict.FloatDict.Clear();
        Dict.StrDict.Clear();
    }

    /// <summary>
    /// The invariant culture keeps the minus sign the same on every device, so saved keys are found
    /// again.
    /// </summary>
    private static string KeyOf(Cell cell) => string.Create(CultureInfo.InvariantCulture, $"{cell.X}_{cell.Y}");
}
