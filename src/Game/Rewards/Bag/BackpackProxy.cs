/*
 * Keeps the player's count of each common item in the archive data, one entry per id. Adding looks
 * up the item's type in the table, raises the count, opens the feature that the type belongs to,
 * and then announces the gain. Consuming only lowers the count and sends no message.
 */
using System.Globalization;

namespace Game.Rewards;

/// <summary>The bag of common items: countable materials from the table "common_item".</summary>
public sealed class BackpackProxy : ArchiveStore<BackpackProxy, RTSBackpackData>
{
    private const string TableName = "common_item";
    private const int GodWeaponMaterial = 7;
    private const int WingMaterial = 20;

    public int GetCommonItemNumer(int id) => Data.DataDictionary.GetValueOrDefault(id)?.Number ?? 0;

    public void AddCommonItem(int id, int number)
    {
        // Looked up first, because it throws for an item without a type, and nothing has been
        // changed by then.
        var type = TypeOf(id);
        var entry = Data.DataDictionary.GetValueOrDefault(id) ?? new RTSBackpackItemData { Id = id, Type = type };
        // Added as long and then capped: 2,147,483,000 + 1,000 becomes int.MaxValue instead of
        // wrapping to a negative count.
        entry.Number = int.CreateSaturating((long)entry.Number + number);
        Data.DataDictionary[id] = entry;
        OpenFeatureOf(type);
        if (id > 0)
        {
            GoodNews.GetInstance().GotCommonItem.Raise(id);
        }

        MSG_BACKPACK_COMMON_ITEM_ADD.Post(id, number);
    }

    /// <summary>
    /// Takes all or nothing: with 3 held and 5 asked, it returns false and the 3 remain. A used-up
    /// entry stays with a count of 0, which reads the same as a missing one.
    /// </summary>
    public bool ConsumeCommonItem(int id, int number)
    {
        if (!Data.DataDictionary.TryGetValue(id, out var entry) || entry.Number < number)
        {
            return false;
        }

        entry.Number -= number;
        return true;
    }

    private static int TypeOf(int id) => int.TryParse(TableDatas.GetData(TableName, id, "Type"), CultureInfo.InvariantCulture, out var type)
        ? type
        : throw new KeyNotFoundException($"Table {TableName} gives no type for item {id}.");

    // A player who holds the material should be able to use it, however early it came.
    private static void OpenFeatureOf(int type)
    {
        var systemId = type switch
        {
            GodWeaponMaterial => SystemIds.GodWeapons,
            WingMaterial => SystemIds.Wings,
            _ => null,
        };
        // Runs on each gain, so a system that is already open is left alone.
        if (systemId != null && !SystemManagement.IsSystemOpen(systemId))
        {
            SystemManagement.GetInstance().ActiveOpenSystem(systemId);
        }
    }
}
