/*
 * Indexes the illustration table so that entries can be looked up by type and props by entry.
 * CacheConfig must run before either lookup, and both throw for an unknown key.
 */
namespace Game.Growth;

/// <summary>The entries of each type, and the props of each entry.</summary>
public sealed class EncyclopaediaCacheData : ITableCache
{
    private readonly Dictionary<int, List<int>> _typeData = [];
    private readonly Dictionary<int, int[]> _rowData = [];

    public IReadOnlyList<int> GetIllustrationIdsInType(int type) => _typeData[type];

    public IReadOnlyList<int> GetItemIdsInIllustration(int encyclopaediaID) => _rowData[encyclopaediaID];

    public void CacheConfig()
    {
        foreach (var entry in Rows<IllustrationTableData>.All)
        {
            _typeData.TryAdd(entry.Type, []);
            // Appends, so a second run on the same instance would list each entry twice.
            _typeData[entry.Type].Add(entry.Id);
            _rowData[entry.Id] = Array.FindAll(
                [entry.ItemID1, entry.ItemID2, entry.ItemID3, entry.ItemID4, entry.ItemID5], static id => id > 0);
        }
    }
}
