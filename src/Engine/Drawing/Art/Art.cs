namespace Engine.Drawing;

/// <summary>The packed drawings, loaded when first named; names ignore case.</summary>
public static class Art
{
    public const string Folder = "art";
    public const string Extension = ".art";

    private static readonly Dictionary<string, VectorDrawing?> Drawings = new(StringComparer.OrdinalIgnoreCase);
    private static readonly Dictionary<string, Sprite?> Sprites = new(StringComparer.OrdinalIgnoreCase);

    static Art() => Stage.Resetting += () => Missing = null;

    /// <summary>Raised the first time that a drawing is named which the content lacks; it may be supplied later.</summary>
    public static event Action<string>? Missing;

    public static IEnumerable<string> Names =>
        Directory.GetFiles(GameContent.PathOf(Folder), "*" + Extension).Select(file => Path.GetFileNameWithoutExtension(file)).Order();

    /// <summary>A whole drawing ("icon-gold"), one group of it ("house-bakery/roof"), or all outside its groups ("land1-0-sky/").</summary>
    public static Sprite? Find(string name)
    {
        if (Sprites.TryGetValue(name, out var sprite))
        {
            return sprite;
        }

        var steps = name.Split('/', 2);
        var drawing = FindDrawing(steps[0]);
        return Sprites[name] = steps.Length == 1 ? drawing?.MakeSprite() : drawing?.MakeSprite(steps[1]);
    }

    /// <summary>Like <see cref="Find"/>, but a name that is not empty and has no picture is logged.</summary>
    public static Sprite? Get(string? name)
    {
        if (string.IsNullOrEmpty(name))
        {
            return null;
        }

        var sprite = Find(name);
        if (sprite is null)
        {
            Log.ErrorOnce($"There is no sprite '{name}'.");
        }

        return sprite;
    }

    public static VectorDrawing? FindDrawing(string name)
    {
        if (!Drawings.TryGetValue(name, out var drawing))
        {
            Drawings[name] = drawing = Load(name);
            if (drawing is null)
            {
                Missing?.Invoke(name);
            }
        }

        return drawing;
    }

    /// <summary>Makes a drawing that was loaded from elsewhere known by its name.</summary>
    public static void Supply(VectorDrawing drawing)
    {
        Drawings[drawing.Name] = drawing;
        foreach (var name in Sprites.Keys.Where(name => name.Split('/')[0].Equals(drawing.Name, StringComparison.OrdinalIgnoreCase)))
        {
            Sprites.Remove(name);
        }
    }

    private static VectorDrawing? Load(string name)
    {
        var path = GameContent.PathOf($"{Folder}/{name.ToLowerInvariant()}{Extension}");
        if (Path.GetFileName(name) != name || !File.Exists(path))
        {
            return null;
        }

        try
        {
            return VectorDrawing.Read(File.ReadAllBytes(path));
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Error($"The drawing {path} cannot be read: {exception.Message}");
            return null;
        }
    }
}
