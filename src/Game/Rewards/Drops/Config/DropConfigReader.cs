/*
 * Turns the bytes that DropConfig loads into drops, each with its warehouses and their contents,
 * following the nesting DropList, ContentGroup, ItemGroup. Several columns change meaning with a
 * type column beside them, and the readers sort them into separate properties so that DropLogic
 * need not know the raw layout. A missing list stops the whole load with an exception.
 */
using System.Text.Json;
using static Game.Config.JsonCells;

namespace Game.Rewards;

/// <summary>Reads the JSON text of the drop configuration.</summary>
public static class DropConfigReader
{
    public static OrderedDictionary<int, DropItemConfig> ReadConfig(byte[] loadByteData)
    {
        // Disposed on return, so the result must hold plain values and no JsonElement.
        using var document = JsonDocument.Parse(loadByteData);
        var drops = new OrderedDictionary<int, DropItemConfig>();
        foreach (var json in document.RootElement.GetProperty("DropList").EnumerateArray())
        {
            var drop = new DropItemConfig { ID = Int(json, "DropID") };
            foreach (var group in json.GetProperty("ContentGroup").EnumerateArray())
            {
                var warehouse = ReadWarehouse(group);
                // A repeated sort number within a drop throws here, as does a repeated drop id
                // below; only repeated contents are tolerated.
                drop.Warehouses.Add(warehouse.SortNumber, warehouse);
            }

            drops.Add(drop.ID, drop);
        }

        return drops;
    }

    /// <summary>
    /// ModeArg is a fraction for an Alone warehouse and a whole weight otherwise; the property that
    /// does not apply stays 0. An ExtractType of 0 lets the same content be picked more than once.
    /// </summary>
    private static DropWarehouseConfig ReadWarehouse(JsonElement json)
    {
        var type = (DropWarehouseType)Int(json, "ModeType");
        var alone = type == DropWarehouseType.Alone;
        var warehouse = new DropWarehouseConfig
        {
            SortNumber = Int(json, "SN"),
            Type = type,
            Random = alone ? Float(json, "ModeArg") : 0,
            Weight = alone ? 0 : Int(json, "ModeArg"),
            ContentID = Int(json, "ContentID"),
            ContentCountMin = Int(json, "ContentMin"),
            ContentCountMax = Int(json, "ContentMax"),
            IsContentRepeat = Int(json, "ExtractType") == 0,
        };
        foreach (var item in json.GetProperty("ItemGroup").EnumerateArray())
        {
            var content = ReadContent(item);
            // The first content with a sort number stays, and a later one is logged and dropped.
            if (!warehouse.ContentDetails.TryAdd(content.SortNumber, content))
            {
                Log.Error($"掉落表配置错误，内容重复{warehouse.ContentID}___________{JsonSerializer.Serialize(item)}");
            }
        }

        return warehouse;
    }

    /// <summary>
    /// NumType 0 marks a large amount: MinBase 1.5 with Power 6 means a mantissa of 1.5 times ten
    /// to the sixth. For other types the same columns are whole counts and Power is not read, so it
    /// may be absent.
    /// </summary>
    private static DropContentConfig ReadContent(JsonElement json)
    {
        var big = Int(json, "NumType") == 0;
        return new DropContentConfig
        {
            SortNumber = Int(json, "SN"),
            Weight = Int(json, "Weight"),
            ItemType = (DropContentItemType)Int(json, "ItemType"),
            ItemID = Int(json, "ItemArg"),
            IsOperationData = big,
            ItemCountMin = big ? 0 : LenientInt(json, "MinBase"),
            ItemCountMax = big ? 0 : LenientInt(json, "MaxBase"),
            ItemCountNumberMin = big ? Float(json, "MinBase") : 0,
            ItemCountNumberMax = big ? Float(json, "MaxBase") : 0,
            ItemCountPower = big ? Int(json, "Power") : 0,
            ConditionType = (DropContentConditionType)Int(json, "ConditionID"),
            ConditionParameter = Int(json, "ConditionArg"),
        };
    }
}
