using System.Reflection;

namespace VURUD.Util;

/// <summary>Finds the program's own types by name or by base. Types of the platform and of the engine are not looked at.</summary>
public static class TypeUtil
{
    private static readonly string[] PlatformModules = ["System", "Microsoft", "mscorlib", "netstandard", "Engine"];
    private static readonly Lazy<Type[]> AllTypes = new(FindTypes);

    /// <summary>Every type of the modules that were loaded at the first call.</summary>
    public static IReadOnlyList<Type> GetAllTypes() => AllTypes.Value;

    public static Type? GetType(string typeFullName) => Array.Find(AllTypes.Value, type => type.FullName == typeFullName);

    /// <summary>The type in that module if it can be loaded and has it, or else in any other.</summary>
    public static Type? GetType(string assemblyName, string typeName)
    {
        try
        {
            return Assembly.Load(assemblyName).GetType(typeName) ?? GetType(typeName);
        }
        catch (Exception error) when (error is IOException or BadImageFormatException or ArgumentException)
        {
            return GetType(typeName);
        }
    }

    /// <summary>Whether a value of the one type can stand where the other is expected.</summary>
    public static bool IsType(Type? subType, Type? baseType) => baseType is not null && subType?.IsAssignableTo(baseType) == true;

    public static bool IsType<T>(Type? subType) => IsType(subType, typeof(T));

    /// <summary>Every concrete type that can stand where the base type is expected, which may be one itself.</summary>
    public static List<Type> GetTypeOfBase(Type? baseType) =>
        [.. AllTypes.Value.Where(type => !type.IsAbstract && IsType(type, baseType))];

    public static List<Type> GetTypeOfBase<T>() => GetTypeOfBase(typeof(T));

    /// <summary>A new instance of every type that <see cref="GetTypeOfBase(Type)"/> finds.</summary>
    public static List<object> GetObjectOfBase(Type? baseType) =>
        GetTypeOfBase(baseType).ConvertAll(static type => Activator.CreateInstance(type)!);

    public static List<T> GetObjectOfBase<T>() => GetObjectOfBase(typeof(T)).ConvertAll(static instance => (T)instance);

    private static Type[] FindTypes() =>
    [
        .. AppDomain.CurrentDomain.GetAssemblies()
            .Where(module => !PlatformModules.Any(module.FullName!.StartsWith))
            .SelectMany(LoadableTypes),
    ];

    private static IEnumerable<Type> LoadableTypes(Assembly module)
    {
        try
        {
            return module.GetTypes();
        }
        catch (ReflectionTypeLoadException error)
        {
            return error.Types.OfType<Type>();
        }
    }
}
