namespace Engine.Canvas;

/// <summary>The game's texts by key, as labels see them.</summary>
public static class Translation
{
    private static Func<string, string> _lookUp = static key => key;

    static Translation() => Stage.Resetting += static () => Use(static key => key);

    internal static int Version { get; private set; }

    /// <summary>Sets where texts come from; call it again when the language changes, and every keyed label follows.</summary>
    public static void Use(Func<string, string> lookUp)
    {
        _lookUp = lookUp;
        Version++;
    }

    public static string Of(string key) => _lookUp(key);
}
