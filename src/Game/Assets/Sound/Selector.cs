namespace Sound;

/// <summary>Picks a random variant, never the same twice running.</summary>
public sealed class Selector(string name, string[]? entries) : ISelector
{
    public string name { get; } = name;

    public string GetOne()
    {
        if (entries == null || entries.Length == 0)
        {
            return "";
        }

        // The last place holds the previous pick and is left out of the draw.
        var pick = Rng.Cosmetic.Next(entries.Length - 1);
        (entries[pick], entries[^1]) = (entries[^1], entries[pick]);
        return entries[^1];
    }
}
