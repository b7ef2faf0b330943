using System.Reflection;

namespace Game.Config;

/// <summary>Maps the tables that have records, and builds what features derive from them, on idle cores before they start.</summary>
internal static class TablesAhead
{
    private static readonly Lazy<Action[]> Preparations = new(() =>
    [
        .. AssemblyIndex.MethodsWith<DigestsTablesAttribute>().Select(static found => found.Method.CreateDelegate<Action>()),
        .. AssemblyIndex.ClassesWith<TableAttribute>()
            .Select(static found => typeof(Rows<>).MakeGenericType(found.Class))
            .Select(static rows => rows.GetMethod(nameof(Rows<>.Prepare), BindingFlags.Static | BindingFlags.NonPublic)!)
            .Select(static prepare => prepare.CreateDelegate<Action>()),
    ]);

    public static void Prepare() => Parallel.ForEach(Preparations.Value, static prepare => Guard.Run(prepare));
}
