namespace Game.UI;

/// <summary>
/// Marks a feature's <c>static long Run()</c>, which names its present season, event or period or answers <see cref="EventRun.Over"/>: all
/// screens of that namespace are about it.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class ShownDuringAttribute : Attribute
{
    private static readonly Dictionary<string, Func<long>> Runs = AssemblyIndex.MethodsWith<ShownDuringAttribute>()
        .ToDictionary(marked => marked.Method.DeclaringType!.Namespace!, marked => marked.Method.CreateDelegate<Func<long>>());

    internal static Func<long>? RunOf(string feature) => Runs.GetValueOrDefault(feature);
}
