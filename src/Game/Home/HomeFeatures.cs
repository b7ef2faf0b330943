namespace Game.Home;

/// <summary>
/// The classes by which features take their place at home: every <see cref="EntranceEntry"/>, <see cref="CastleFloor"/> and
/// <see cref="BigMapEntry"/> of the game is found here, so that no shared list has to name them.
/// </summary>
public sealed class HomeFeatures : SingletonObject<HomeFeatures>
{
    private CastleFloor[]? _floors;

    /// <summary>The floors of the castle from the roof down.</summary>
    public CastleFloor[] Floors =>
        _floors ??= [.. Of<CastleFloor>().Select(type => (CastleFloor)Activator.CreateInstance(type)!).OrderBy(floor => floor.Row.Order)];

    public static IEnumerable<Type> Of<T>() => AssemblyIndex.ClassesBelow(typeof(T));
}
