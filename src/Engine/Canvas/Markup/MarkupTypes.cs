/*
 * Resolves tags to classes and attributes to properties by reflection, and keeps the answers in
 * static caches. Find tries its cache, then indexes assemblies that have been loaded since the
 * last search, then looks through the indexes. FindProperty works on its own, with one cached
 * answer for each pair of type and attribute.
 */
using System.Reflection;

namespace Engine.Canvas;

/// <summary>The widget and component classes that markup can name, from the engine and every loaded assembly that builds on it.</summary>
internal static class MarkupTypes
{
    private static readonly Dictionary<string, Type> Types = [];
    private static readonly HashSet<Assembly> Seen = [];
    private static readonly List<AssemblyIndex> Indexes = [];
    private static readonly Dictionary<(Type, string), PropertyInfo?> Properties = [];

    public static Type? Find(string tag)
    {
        if (Types.TryGetValue(tag, out var type))
        {
            return type;
        }

        // Seen.Add comes first, so an assembly is examined once, even if it turns out not to build
        // on the engine.
        foreach (var assembly in AppDomain.CurrentDomain.GetAssemblies())
        {
            if (Seen.Add(assembly) && BuildsOnEngine(assembly))
            {
                Indexes.Add(AssemblyIndex.Of(assembly));
            }
        }

        type = Indexes.SelectMany(index => index.ClassesNamed(tag))
            .LastOrDefault(static found => found.IsAssignableTo(typeof(Widget)) || found.IsAssignableTo(typeof(Component)));
        // A miss is not cached, so an assembly loaded later can still supply the tag; a hit stays
        // for good.
        return type is null ? null : Types[tag] = type;
    }

    /// <summary>The settable property that an attribute stands for; the most derived class wins.</summary>
    public static PropertyInfo? FindProperty(Type type, string attribute)
    {
        if (Properties.TryGetValue((type, attribute), out var property))
        {
            return property;
        }

        // Null is stored too, as a type gains no properties at run time. Case is ignored, so
        // "width" finds Width.
        return Properties[(type, attribute)] = type.GetProperties(BindingFlags.Public | BindingFlags.Instance)
            .FirstOrDefault(it => it.SetMethod is { IsPublic: true } && it.Name.Equals(attribute, StringComparison.OrdinalIgnoreCase));
    }

    private static bool BuildsOnEngine(Assembly assembly)
    {
        var engine = typeof(Widget).Assembly;
        // Only direct references count, compared by simple name.
        return assembly == engine || assembly.GetReferencedAssemblies().Any(name => name.Name == engine.GetName().Name);
    }
}
