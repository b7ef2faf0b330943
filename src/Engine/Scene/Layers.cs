namespace Engine;

/// <summary>Gives each named layer an index, so that a set of layers is a bit mask.</summary>
public static class Layers
{
    public const int All = ~0;

    private const int Capacity = 32;

    // Tables that name layers are read on several threads at once.
    private static readonly string?[] Names = new string?[Capacity];

    static Layers() => Names[0] = "Default";

    /// <summary>The index of a layer, which comes into being when first named. Any thread may ask.</summary>
    public static int Index(string name)
    {
        for (var index = 0; index < Capacity; index++)
        {
            var taken = Names[index] ?? Interlocked.CompareExchange(ref Names[index], name, null);
            if (taken is null || taken == name)
            {
                return index;
            }
        }

        throw new InvalidOperationException($"There is no room for the layer '{name}'.");
    }

    public static string NameOf(int index) => Names[index] ?? throw new ArgumentOutOfRangeException(nameof(index));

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
