namespace Engine.Drawing;

/// <summary>The named layers of the field's drawing order.</summary>
public static class SortingLayers
{
    public const string Default = "Default";

    private static string[] _names = [Default];

    static SortingLayers() => Stage.Resetting += () => _names = [Default];

    /// <summary>Names the layers from back to front; a name that is not among them is drawn with "Default".</summary>
    public static void Define(params string[] backToFront) => _names = backToFront;

    public static int RankOf(string name) => Array.IndexOf(_names, name) is >= 0 and var rank ? rank : Array.IndexOf(_names, Default);
}
