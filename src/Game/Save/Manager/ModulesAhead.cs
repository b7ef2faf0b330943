using System.Reflection;
using System.Runtime.CompilerServices;

namespace Game.Save;

/// <summary>
/// Reads the modules of a save on idle cores before their stores ask for them. That is most of the work of a load, and touches nothing but
/// the new models. Each waits under the very text it was read from, and no longer than that text lives.
/// </summary>
internal static class ModulesAhead
{
    private static readonly ConditionalWeakTable<string, ArchivesModelBase> Models = [];

    private static readonly Lazy<Dictionary<string, Action<string>>> Readers = new(() =>
    {
        var describe = typeof(ModulesAhead).GetMethod(nameof(Describe), BindingFlags.Static | BindingFlags.NonPublic)!;
        return AssemblyIndex.ClassesBelow(typeof(ArchivesModelBase))
            .Where(static type => type.IsAssignableTo(typeof(IArchiveRoot<ArchivesModelBase>)))
            .Select(type => ((string, Action<string>))describe.MakeGenericMethod(type).Invoke(null, null)!)
            .ToDictionary();
    });

    /// <summary>Any thread may call it; what has been read already is not read again.</summary>
    public static void Read(Dictionary<string, string?> modules) => Parallel.ForEach(modules, Read);

    /// <summary>The same on the calling thread alone, which leaves the other workers to the pictures of the moment.</summary>
    public static void ReadQuietly(Dictionary<string, string?> modules)
    {
        foreach (var module in modules)
        {
            Read(module);
        }
    }

    /// <summary>The model of a text, which is given away once; it is read now if it has not been read ahead.</summary>
    public static T? Take<T>(string text) where T : ArchivesModelBase =>
        Models.TryGetValue(text, out var model) && model is T own && Models.Remove(text) ? own : RTSHelper.Deserialization<T>(text);

    private static void Read(KeyValuePair<string, string?> module)
    {
        try
        {
            if (module.Value is { } text && Readers.Value.TryGetValue(module.Key, out var read) && !Models.TryGetValue(text, out _))
            {
                read(text);
            }
        }
        catch (Exception)
        {
            // The store meets the same text again in its turn, and the failure is handled there.
        }
    }

    private static (string Module, Action<string> Read) Describe<T>() where T : ArchivesModelBase, IArchiveRoot<T> =>
        (T.ModuleName, static text =>
        {
            if (RTSHelper.Deserialization<T>(text) is { } model)
            {
                Models.AddOrUpdate(text, model);
            }
        }
    );
}
