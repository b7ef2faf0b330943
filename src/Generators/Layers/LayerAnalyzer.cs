/*
 * Holds code to the floors of layers.txt: a file may name types of its own floor or below, but not
 * from above. When a compilation starts, the list is read and HighestFloors maps names to floors.
 * Check then goes through each file and either reports a name or notes in used the exception that
 * allows it. At the end ReportNeedless reports the exceptions that were not used. The checks may
 * run side by side, so used is a concurrent bag.
 */
using System.Collections.Concurrent;
using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp.Syntax;
using Microsoft.CodeAnalysis.Diagnostics;

namespace Generators.Layers;

/// <summary>Reports files that name what only a higher floor holds, by the floors and exceptions of layers.txt.</summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class LayerAnalyzer : DiagnosticAnalyzer
{
    /// <summary>
    /// Check passes the file as {0} and the name as {1}, so the message holds the very line to add.
    /// </summary>
    private static readonly DiagnosticDescriptor Above = Error(
        "LAYER001",
        "Name from a higher floor",
        "'{1}' lies on a higher floor: let it join through a step, an attribute or a message, or move what both need down; "
            + "if neither will do, add the line '{0} {1}' to layers.txt, with the reason");

    /// <summary>
    /// The tag marks a diagnostic that is reported only when the compilation ends.
    /// </summary>
    private static readonly DiagnosticDescriptor Needless = Error(
        "LAYER002", "Needless exception", "Remove '{0}': no such file names such a type", WellKnownDiagnosticTags.CompilationEnd);

    private static readonly DiagnosticDescriptor Homeless = Error(
        "LAYER003", "File without a floor", "'{0}' lies on no floor: move it, or add its folder to a floor of layers.txt");

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics => [Above, Needless, Homeless];

    public override void Initialize(AnalysisContext context)
    {
        context.EnableConcurrentExecution();
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        context.RegisterCompilationStartAction(static start =>
        {
            // Without a list among the additional files nothing is registered, so nothing is
            // reported.
            if (start.Options.AdditionalFiles.FirstOrDefault(LayerList.IsList) is not { } source)
            {
                return;
            }

            var list = new LayerList(source, start.CancellationToken);
            // Where symbols share a name the highest floor counts: floors 1 and 3 give 3. That
            // only raises a suspicion, as Check then asks for the floor of the symbol itself.
            var floors = HighestFloors(start.Compilation.Assembly.GlobalNamespace, list);
            var used = new ConcurrentBag<string>();
            start.RegisterSemanticModelAction(it => Check(it, list, floors, used));
            // The bag becomes a set here, since many names may have used the same exception.
            start.RegisterCompilationEndAction(end => ReportNeedless(end, list, [.. used]));
        });
    }

    private static DiagnosticDescriptor Error(string id, string title, string message, params string[] tags) =>
        new(id, title, message, "Layers", DiagnosticSeverity.Error, true, customTags: tags);

    /// <summary>The floor of each type and of each member added from above, by name; of an attribute by its short one too.</summary>
    private static Dictionary<string, int?> HighestFloors(INamespaceSymbol root, LayerList list) =>
        TypesIn(root)
            .SelectMany(type => type.GetMembers().Where(list.IsAdded).Append(type))
            .SelectMany(symbol => new[] { symbol.Name, symbol.Name.Replace("Attribute", "") }, (symbol, name) => (symbol, name))
            .GroupBy(it => it.name, it => list.FloorOf(it.symbol))
            .ToDictionary(group => group.Key, group => group.Max());

    private static IEnumerable<INamedTypeSymbol> TypesIn(INamespaceSymbol space) =>
        space.GetTypeMembers().Concat(space.GetNamespaceMembers().SelectMany(TypesIn));

    private static void Check(
        SemanticModelAnalysisContext context, LayerList list, Dictionary<string, int?> floors, ConcurrentBag<string> used)
    {
        var root = context.SemanticModel.SyntaxTree.GetRoot(context.CancellationToken);
        // A tree to which the list gives no file name is passed over; one with a name but no floor
        // is reported below.
        if (list.FileOf(root.SyntaxTree) is not { } file)
        {
            return;
        }

        if (list.FloorOf(file) is not { } own)
        {
            // Reported once, at the first token; the names are left alone, since without an own
            // floor none can be called higher.
            context.ReportDiagnostic(Diagnostic.Create(Homeless, root.GetFirstToken().GetLocation(), file));
            return;
        }

        // Few names are those of a type above, so the costly question is seldom asked.
        var names = root.DescendantNodes().OfType<SimpleNameSyntax>()
            .Where(name => floors.TryGetValue(name.Identifier.ValueText, out var floor) && floor > own);
        foreach (var name in names)
        {
            // A comparison with null is false, so its negation skips symbols without a floor too:
            // with own at 2, floors null, 1 and 2 are passed over and 3 goes on.
            if (BoundByFloors(context.SemanticModel.GetSymbolInfo(name, context.CancellationToken).Symbol, list) is not { } named
                || !(list.FloorOf(named) > own))
            {
                continue;
            }

            // The wildcard comes first, and only the first match is marked as used; an exception
            // for the single name beside it would be reported as needless.
            string[] exceptions = [$"{file} *", $"{file} {named.Name}"];
            if (exceptions.FirstOrDefault(list.Exceptions.ContainsKey) is { } exception)
            {
                used.Add(exception);
            }
            else
            {
                context.ReportDiagnostic(Diagnostic.Create(Above, name.GetLocation(), file, named.Name));
            }
        }
    }

    /// <summary>A type, or a member added to one from above. The name of an attribute means its constructor.</summary>
    private static ISymbol? BoundByFloors(ISymbol? symbol, LayerList list) => symbol switch
    {
        INamedTypeSymbol => symbol,
        IMethodSymbol { MethodKind: MethodKind.Constructor } => symbol.ContainingType,
        { ContainingType: not null } when list.IsAdded(symbol) => symbol,
        _ => null,
    };

    /// <summary>
    /// Must wait for the end of the compilation, because an exception is needless only if no file
    /// has used it.
    /// </summary>
    private static void ReportNeedless(CompilationAnalysisContext context, LayerList list, HashSet<string> used)
    {
        foreach (var exception in list.Exceptions.Where(exception => !used.Contains(exception.Key)))
        {
            context.ReportDiagnostic(Diagnostic.Create(Needless, list.At(exception.Value), exception.Key));
        }
    }
}
