using System.Reflection;

namespace Game.Config;

/// <summary>Maps every table that has records, on idle cores, so that the features find them ready when they start.</summary>
internal static class TableRows
{
    private static readonly Lazy<Action[]> Preparations = new(() =>
    [
        .. typeof(TableAttribute).Assembly.GetTypes()
            .Where(static type => type.IsDefined(typeof(TableAttribute), inherit: false))
            .Select(static type => typeof(Rows<>).MakeGenericType(type))
            .Select(static rows => rows.GetMethod(nameof(Rows<>.Prepare), BindingFlags.Static | BindingFlags.NonPublic)!)
            .Select(static prepare => prepare.CreateDelegate<Action>()),
    ]);

    public static void MapAll() => Parallel.ForEach(Preparations.Value, static prepare => prepare());
}
