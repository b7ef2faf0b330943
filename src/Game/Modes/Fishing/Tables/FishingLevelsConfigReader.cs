/*
 * Turns the pond file into FishingLevelConfig records keyed and sorted by pond ID. ReadConfig
 * walks the fish_level array and ReadPond maps the columns of each entry, with GroupFishes and
 * ReadCondition shaping the nested values. The fish_item rows must be available beforehand,
 * because fish are looked up while reading.
 */
using System.Text.Json;
using static Game.Config.JsonCells;

namespace Game.Modes.Fishing;

/// <summary>Reads the JSON text of the ponds, whose fish must be in their table.</summary>
public static class FishingLevelsConfigReader
{
    /// <summary>
    /// A float, so that the division keeps fractions: a Level_Value of 250 becomes 2.5.
    /// </summary>
    private const float Percent = 100;
    private const int LowestTier = 1;

    public static SortedList<int, FishingLevelConfig> ReadConfig(byte[] loadByteData)
    {
        using var document = JsonDocument.Parse(new MemoryStream(loadByteData));
        SortedList<int, FishingLevelConfig> ponds = [];
        foreach (var json in document.RootElement.GetProperty("fish_level").EnumerateArray())
        {
            // Assigning by key lets a later entry with the same FishLevel replace the earlier one,
            // where Add would throw.
            ponds[Int(json, "FishLevel")] = ReadPond(json);
        }

        return ponds;
    }

    private static FishingLevelConfig ReadPond(JsonElement json) => new(
        ID: Int(json, "FishLevel"),
        Fishes: Array.ConvertAll(Ints(json, "AllFish"), id => FishingItemTableData.Get(id).ID),
        AutoPlayFishes: GroupFishes(Ints(json, "AutoPlayFishes")),
        Condition: ReadCondition(Text(json, "Condition")),
        PreviousLevelID: Int(json, "PreviousLevelID"),
        FishPondUnlockIDs: Array.FindAll(Ints(json, "FishUnlock"), task => task > 0),
        FishPondPreviewAsset: Text(json, "FishGroundPreview"),
        FishPondAsset: Text(json, "FishGroundBG"),
        FishPondNameKey: Text(json, "FishGroundName"),
        Distance: LenientInt(json, "Distance"),
        Pass_Reward: Int(json, "Pass_Reward"),
        Pass_Purchase_key: Text(json, "Pass_key"),
        FishPondConstantMax: LenientInt(json, "Level_Value_2") / Percent,
        FishPondConstantMin: LenientInt(json, "Level_Value_1") / Percent,
        FishPondConstant: LenientInt(json, "Level_Value_3") / Percent,
        Shallows: Text(json, "Shallows"),
        Depths: Text(json, "Depths"));

    /// <summary>
    /// Each group gets a list even when no fish falls into it, so callers can index by any defined
    /// group. A fish whose group number is not in the enum throws here.
    /// </summary>
    private static Dictionary<FishingGroup, List<int>> GroupFishes(int[] ids)
    {
        var groups = Enum.GetValues<FishingGroup>().ToDictionary(group => group, _ => new List<int>());
        Array.ForEach(ids, id => groups[FishingItemTableData.Get(id).Group].Add(id));
        return groups;
    }

    // One tier for each piece of tackle; those that are left out need only the lowest.
    private static int[] ReadCondition(string text)
    {
        // Tiers follow the order of TackleType, since GetCondition reads index type - 1. With five
        // types, "2&3" becomes 2, 3, 1, 1, 1.
        var tiers = text.Split('&').Select(tier => UIHelper.ParseInt(tier)).ToList();
        var missing = Enum.GetValues<TackleType>().Length - tiers.Count;
        // Repeat throws on a negative count, so surplus tiers are kept and nothing is padded.
        return [.. tiers, .. Enumerable.Repeat(LowestTier, Math.Max(missing, 0))];
    }
}
