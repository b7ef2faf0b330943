using System.Reflection;

namespace Game.Config;

/// <summary>
/// The loaders of the binary tables, found by their <see cref="BinaryTableAttribute"/>. Each feature adds a property for its own.
/// </summary>
public static partial class DataCenter
{
    private static readonly Type[] LoaderTypes = [.. AssemblyIndex.ClassesWith<BinaryTableAttribute>().Select(found => found.Class)];

    private static Dictionary<Type, IDataCenterLoader> _byType = [];

    static DataCenter()
    {
        Init();
        Stage.Resetting += Init;
    }

    /// <summary>The loaders by file name.</summary>
    public static Dictionary<string, IDataCenterLoader> Loaders { get; private set; } = [];

    /// <summary>Starts over with empty loaders.</summary>
    public static void Init()
    {
        _byType = LoaderTypes.ToDictionary(type => type, type => (IDataCenterLoader)Activator.CreateInstance(type)!);
        Loaders = _byType.ToDictionary(pair => pair.Key.GetCustomAttribute<BinaryTableAttribute>()!.FileName, pair => pair.Value);
    }

    private static T Get<T>() where T : IDataCenterLoader => (T)_byType[typeof(T)];
}
