/*
 * Runs Check once for each named type and goes on only if SavedModelGenerator.IsModel accepts it.
 * The type's instance fields are then traced back to the properties they serve, and each public
 * one that IsAccountedFor rejects becomes an error at its declaration.
 */
using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Diagnostics;

namespace Generators.Models;

/// <summary>Reports state in a saved model that would silently be left out of the save, because it is no partial property.</summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class UnsavedMemberAnalyzer : DiagnosticAnalyzer
{
    private static readonly DiagnosticDescriptor Unsaved = new(
        "SAVE001",
        "Member is not saved",
        "'{0}' would not be saved: make it a partial property of a partial class, or mark it [JsonIgnore]",
        "Saving",
        DiagnosticSeverity.Error,
        true);

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics => [Unsaved];

    public override void Initialize(AnalysisContext context)
    {
        context.EnableConcurrentExecution();
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        context.RegisterSymbolAction(Check, SymbolKind.NamedType);
    }

    private static void Check(SymbolAnalysisContext context)
    {
        var type = (INamedTypeSymbol)context.Symbol;
        if (!SavedModelGenerator.IsModel(type))
        {
            return;
        }

        // An automatic property shows as the field behind it.
        var stores = type.GetMembers().OfType<IFieldSymbol>().Where(field => !field.IsStatic)
            .Select(field => field.AssociatedSymbol ?? field);
        // Accessibility is tested after the mapping, because the field behind an automatic
        // property is itself private. So "public int Gold { get; set; }" is reported as Gold,
        // while a private field passes.
        foreach (var member in stores.Where(member => member.DeclaredAccessibility == Accessibility.Public && !IsAccountedFor(member)))
        {
            context.ReportDiagnostic(Diagnostic.Create(Unsaved, member.Locations[0], member.Name));
        }
    }

    /// <summary>
    /// The two property patterns cover both halves of a partial property, the declaring and the
    /// implementing one. The attribute is matched by class name, whatever its namespace.
    /// </summary>
    private static bool IsAccountedFor(ISymbol member) =>
        member is IPropertySymbol { IsPartialDefinition: true } or IPropertySymbol { PartialDefinitionPart: not null }
        || member.GetAttributes().Any(attribute => attribute.AttributeClass?.Name == "JsonIgnoreAttribute");
}
