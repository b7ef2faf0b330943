/*
 * Turns the JSON into chapters, their pages and the bonuses of each page. ReadConfig walks the
 * chapters, ReadPage builds a page and ReadAttribute a single bonus. A missing array property
 * throws, and nothing is returned in part.
 */
using System.Text.Json;
using static Game.Config.JsonCells;

namespace Game.Modes.Fishing;

/// <summary>Reads the JSON text of the book. No id may stand twice.</summary>
public static class FishingIllustrationsConfigReader
{
    public static SortedList<int, FishingIllustrationGroupConfig> ReadConfig(byte[] loadByteData)
    {
        // Parsing from a stream skips a leading UTF-8 byte order mark, which parsing the bytes
        // directly would reject.
        using var document = JsonDocument.Parse(new MemoryStream(loadByteData));
        SortedList<int, FishingIllustrationGroupConfig> groups = [];
        foreach (var json in document.RootElement.GetProperty("fish_illustration_group").EnumerateArray())
        {
            var group = new FishingIllustrationGroupConfig(Int(json, "ID"), Text(json, "Name"), Text(json, "Image"), []);
            foreach (var page in json.GetProperty("Illustrations").EnumerateArray().Select(ReadPage))
            {
                // Add throws on an ID that the chapter already has; the same page ID in two
                // chapters passes.
                group.Illustrations.Add(page.ID, page);
            }

            groups.Add(group.ID, group);
        }

        return groups;
    }

    /// <summary>
    /// The items are sorted by ID, so the order in the text does not matter. Only the shown bonuses
    /// read a "Key"; the hidden ones keep the default NameKey.
    /// </summary>
    private static FishingIllustrationConfig ReadPage(JsonElement json) => new(
        Int(json, "ID"),
        Text(json, "Name"),
        [.. Ints(json, "Items").Order()],
        [.. json.GetProperty("Attributes").EnumerateArray().Select(shown => ReadAttribute(shown) with { NameKey = Text(shown, "Key") })],
        [.. json.GetProperty("AttributesHide").EnumerateArray().Select(ReadAttribute)]);

    private static FishingIllustrationAttributeConfig ReadAttribute(JsonElement json) =>
        new(Text(json, "Attribute"), Float(json, "Value"), IsPercent: Int(json, "IsPercent") == 1);
}
