using System.Reflection;

namespace Game.Config;

/// <summary>Maps the tables that have records, and builds what features derive from them, on idle cores before they start.</summary>
internal static class TablesAhead
{
    private static readonly Lazy<Action[]> Preparations = new(() =>
    [
        .. MarkedMethods.With<DigestsTablesAttribute>().Select(static found => found.Method.CreateDelegate<Action>()),
        .. typeof(TableAttribute).Assembly.GetTypes()
            .Where(static type => type.IsDefined(typeof(TableAttribute), inherit: false))
            .Select(static type => typeof(Rows<>).MakeGenericType(type))
            .Select(static rows => rows.GetMethod(nameof(Rows<>.Prepare), BindingFlags.Static | BindingFlags.NonPublic)!)
            .Select(static prepare => prepare.CreateDelegate<Action>()),
    ]);

    public static void Prepare() => Parallel.ForEach(Preparations.Value, static prepare => Guard.Run(prepare));
}
