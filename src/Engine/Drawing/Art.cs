namespace Engine.Drawing;

/// <summary>The packed sprites, by the name of their drawing.</summary>
public static class Art
{
    private static readonly Dictionary<string, Sprite> Sprites = new(StringComparer.OrdinalIgnoreCase);

    public static Sprite? Find(string name) => Sprites.GetValueOrDefault(name);
}
