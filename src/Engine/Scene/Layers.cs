namespace Engine;

/// <summary>Gives each named layer an index, so that a set of layers is a bit mask.</summary>
public static class Layers
{
    public const int All = ~0;

    private const int Capacity = 32;
    private static readonly List<string> Names = ["Default"];

    /// <summary>The index of a layer, which comes into being when first named.</summary>
    public static int Index(string name)
    {
        var index = Names.IndexOf(name);
        if (index >= 0)
        {
            return index;
        }

        if (Names.Count == Capacity)
        {
            throw new InvalidOperationException($"There is no room for the layer '{name}'.");
        }

        Names.Add(name);
        return Names.Count - 1;
    }

    public static string NameOf(int index) => Names[index];

    public static int Mask(params ReadOnlySpan<string> names)
    {
        var mask = 0;
        foreach (var name in names)
        {
            mask |= 1 << Index(name);
        }

        return mask;
    }

    public static bool Contains(int mask, int layer) => (mask & 1 << layer) != 0;
}
