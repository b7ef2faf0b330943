/// <summary>
/// The classes by which features take their place at home: every <see cref="EntranceEntry"/>, <see cref="CastleFloor"/> and
/// <see cref="BigMapEntry"/> of the game is found here, so that no shared list has to name them.
/// </summary>
public sealed class HomeFeatures : SingletonObject<HomeFeatures>
{
    private static readonly Type[] GameClasses = Array.FindAll(typeof(HomeFeatures).Assembly.GetTypes(), IsFeature);

    private readonly List<Type> _classes = [.. GameClasses];
    private CastleFloor[]? _floors;

    /// <summary>The floors of the castle from the roof down.</summary>
    public CastleFloor[] Floors =>
        _floors ??= [.. Of<CastleFloor>().Select(type => (CastleFloor)Activator.CreateInstance(type)!).OrderBy(floor => floor.Row.Order)];

    public IEnumerable<Type> Of<T>() => _classes.Where(type => type.IsSubclassOf(typeof(T)));

    /// <summary>Makes exactly these classes the features of their kind, in place of the game's own.</summary>
    public void Replace<T>(params Type[] classes)
    {
        _classes.RemoveAll(type => type.IsSubclassOf(typeof(T)));
        _classes.AddRange(classes);
        _floors = null;
    }

    private static bool IsFeature(Type type) => !type.IsAbstract
        && (type.IsSubclassOf(typeof(EntranceEntry)) || type.IsSubclassOf(typeof(CastleFloor)) || type.IsSubclassOf(typeof(BigMapEntry)));
}
