/*
 * Keeps the offers by AdID for lookup, beside a list of ids in table order for scans. CacheConfig
 * fills both, and the queries below only read them.
 */
namespace Game.Services;

/// <summary>The offers of table "advertisement".</summary>
public sealed class AdSystemData : ITableCache
{
    private readonly List<int> _ids = [];
    private readonly Dictionary<int, AdTableData> _rows = [];

    public void CacheConfig()
    {
        foreach (var row in Rows<AdTableData>.All)
        {
            // A repeated AdID keeps its first place in the order, while its later row replaces the
            // earlier one.
            if (!_rows.ContainsKey(row.AdID))
            {
                _ids.Add(row.AdID);
            }

            _rows[row.AdID] = row;
        }
    }

    public AdTableData? GetAdTableData(int adID) => _rows.GetValueOrDefault(adID);

    public bool GetAdIsOpen(int adID) => GetAdTableData(adID) is { Switch: 1 };

    public IReadOnlyList<int> GetAllAdIds() => _ids;

    public int[] GetAdIdsByPlayType(ADPlayType playType) => [.. _ids.Where(id => _rows[id].PlayType == playType)];

    /// <summary>
    /// The first row of the play type speaks for the whole type; without one it is 0.
    /// </summary>
    public float GetPublicCDTime(ADPlayType playType) =>
        _ids.Select(id => _rows[id]).FirstOrDefault(row => row.PlayType == playType)?.PublicCD ?? 0;
}
