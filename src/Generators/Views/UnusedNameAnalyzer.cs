/*
 * Gathers, while the compilation is analysed, the component properties that code refers to and the
 * names it looks up by constant text. Both kinds go into one bag, which NoteMember and NoteLookUp
 * fill. The end action runs after the operation actions, turns the bag into a set and lets Report
 * compare it with the names in the view files.
 */
using System.Collections.Concurrent;
using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Diagnostics;
using Microsoft.CodeAnalysis.Operations;

namespace Generators.Views;

/// <summary>Reports the names in view files whose member no code reads, and that no code looks up by text either.</summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class UnusedNameAnalyzer : DiagnosticAnalyzer
{
    private static readonly string[] LookUps = ["Find", "Search", "Require", "FindShown"];

    /// <summary>
    /// The CompilationEnd tag declares that this is reported only from a compilation end action, as
    /// no name can be called unused before all code is seen.
    /// </summary>
    private static readonly DiagnosticDescriptor Unused = new(
        "VIEW002",
        "Unused name",
        "No code uses '{0}': remove the name, or begin it with a small letter if only tests and tables look for it",
        "Views",
        DiagnosticSeverity.Error,
        true,
        customTags: WellKnownDiagnosticTags.CompilationEnd);

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics => [Unused];

    public override void Initialize(AnalysisContext context)
    {
        context.EnableConcurrentExecution();
        // References inside generated code are not analysed, so they do not make a name count as
        // used.
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        context.RegisterCompilationStartAction(static start =>
        {
            // Holds members as "Class.Name", and what is looked up by text, in whichever view, as "Name".
            var used = new ConcurrentBag<string>();
            // The callbacks can run at the same time, hence a concurrent bag and not a HashSet;
            // duplicates vanish when the set is made at the end.
            start.RegisterOperationAction(
                it => NoteMember((IPropertyReferenceOperation)it.Operation, used), OperationKind.PropertyReference);
            start.RegisterOperationAction(it => NoteLookUp((IInvocationOperation)it.Operation, used), OperationKind.Invocation);
            start.RegisterCompilationEndAction(end => Report(end, [.. used]));
        });
    }

    /// <summary>
    /// The display string must have the same form as the "Class.Name" that Report builds, or the
    /// member counts as unused. Setting a property is a reference as well.
    /// </summary>
    private static void NoteMember(IPropertyReferenceOperation reference, ConcurrentBag<string> used)
    {
        if (reference.Property.ContainingType.BaseType?.Name == "ViewComponents")
        {
            used.Add(reference.Property.ToDisplayString());
        }
    }

    private static void NoteLookUp(IInvocationOperation call, ConcurrentBag<string> used)
    {
        if (call.TargetMethod is not { ContainingType.Name: "Node" or "Widget" } method || !LookUps.Contains(method.Name))
        {
            return;
        }

        // A string passed to a parameter of another type is wrapped in a conversion, which has to
        // be removed to reach the constant. A path that is not constant gives null and notes
        // nothing.
        var argument = call.Arguments[0].Value;
        var path = (argument is IConversionOperation conversion ? conversion.Operand : argument).ConstantValue.Value as string;
        // Each step of a path counts: "Panel/Title" marks both "Panel" and "Title".
        foreach (var name in path?.Split('/') ?? [])
        {
            used.Add(name);
        }
    }

    private static void Report(CompilationAnalysisContext context, HashSet<string> used)
    {
        var files = context.Options.AdditionalFiles.Where(ViewFile.IsView).Select(it => ViewFile.Read(it, context.CancellationToken));
        foreach (var file in files)
        {
            foreach (var (className, scope) in file.Classes())
            {
                foreach (var element in ViewFile.Owned(scope))
                {
                    // In a template "Row" of "ItemCard", the name "Title" is spared by either
                    // "Title" or "ItemCardComponents.Row.Title". A name with a small first letter
                    // gives null here and is skipped.
                    if (ViewFile.MemberName(element) is { } name && !used.Contains(name) && !used.Contains($"{className}.{name}"))
                    {
                        context.ReportDiagnostic(Diagnostic.Create(Unused, file.At(ViewFile.LineOf(element)), name));
                    }
                }
            }
        }
    }
}
