using System.Globalization;

namespace Packer;

/// <summary>One row of "fields/streets.csv": the idea of a few levels in a row. See "fields/README.md" for the columns.</summary>
public sealed class StreetRecipe(IReadOnlyDictionary<string, string> cells, IReadOnlyDictionary<string, int> cast)
{
    public string Name => cells["ID"];
    public int Land => Number("Land");
    public int Levels => Number("Levels");
    public int Blocks => Number("Blocks");
    public int Waves => Number("Waves");
    public int Pace => Number("Pace");
    public int HousesPerBlock => Number("HousesPerBlock");
    public int BlockSeconds => Number("BlockSeconds");
    public bool HoldsGround => cells["HoldsGround"] == "1";
    public string[] Houses => Names("Houses");
    public int[] Squad => Units("Squad");
    public int[] Escort => Units("Escort");
    public int[] Townsfolk => Units("Townsfolk");

    /// <summary>Who already stands on the road of a block; the turn picks among the choices of an entry.</summary>
    public int[] GuardsOf(int turn) => Units("Guards", turn);

    /// <summary>Who already hovers above a block or a boss.</summary>
    public int[] SkyOf(int turn) => Units("Sky", turn);

    /// <summary>The bosses that end a level: the finale in the last one, otherwise one of the list in turn.</summary>
    public int[] BossesOf(int step) =>
        step == Levels ? Units("Finale") : Units("Boss") is { Length: > 0 } all ? [all[(step - 1) % all.Length]] : [];

    private int Number(string column) => int.Parse(cells[column], CultureInfo.InvariantCulture);

    private string[] Names(string column) => cells[column].Split('&', StringSplitOptions.RemoveEmptyEntries);

    private int[] Units(string column, int turn = 0) =>
        [.. Names(column).Select(entry => entry.Split('|')).SelectMany(choices => Expand(choices[turn % choices.Length]))];

    private IEnumerable<int> Expand(string entry)
    {
        var parts = entry.Split('*');
        var id = cast.TryGetValue(parts[0], out var known) ? known : throw new FormatException($"\"{parts[0]}\" is not in cast.csv.");
        return Enumerable.Repeat(id, parts.Length > 1 ? int.Parse(parts[1], CultureInfo.InvariantCulture) : 1);
    }
}
