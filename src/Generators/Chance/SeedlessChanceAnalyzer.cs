/*
 * Reports System.Random used without a seed, in two forms: Random.Shared and a creation without
 * arguments. Initialize registers a check for each form, and both report CHANCE001 at the
 * expression found. Each check compares names in the syntax first and asks the semantic model for
 * the type only if they fit.
 */
using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.CSharp.Syntax;
using Microsoft.CodeAnalysis.Diagnostics;

namespace Generators.Chance;

/// <summary>Reports chance without a seed, with which a seeded run would not repeat.</summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class SeedlessChanceAnalyzer : DiagnosticAnalyzer
{
    private static readonly DiagnosticDescriptor Seedless = new(
        "CHANCE001",
        "Chance without a seed",
        "Draw from Rng, or from Rng.Cosmetic for looks, so that a seeded run repeats",
        "Chance",
        DiagnosticSeverity.Error,
        true);

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics => [Seedless];

    public override void Initialize(AnalysisContext context)
    {
        context.EnableConcurrentExecution();
        // Generated code is neither analysed nor reported.
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        context.RegisterSyntaxNodeAction(CheckMember, SyntaxKind.SimpleMemberAccessExpression);
        context.RegisterSyntaxNodeAction(CheckCreation, SyntaxKind.ObjectCreationExpression, SyntaxKind.ImplicitObjectCreationExpression);
    }

    private static void CheckMember(SyntaxNodeAnalysisContext context)
    {
        var access = (MemberAccessExpressionSyntax)context.Node;
        // In Random.Shared.Next() the outer access is named Next and drops out here; the inner
        // one, Random.Shared, is reported, so there is one report.
        if (access.Name.Identifier.ValueText == "Shared" && IsRandom(context, access.Expression))
        {
            context.ReportDiagnostic(Diagnostic.Create(Seedless, access.GetLocation()));
        }
    }

    private static void CheckCreation(SyntaxNodeAnalysisContext context)
    {
        var creation = (BaseObjectCreationExpressionSyntax)context.Node;
        // A missing argument list, as in new Random { }, counts like an empty one; new Random(5)
        // has a seed and passes.
        if (creation.ArgumentList is null or { Arguments.Count: 0 } && MayBeRandom(creation) && IsRandom(context, creation))
        {
            context.ReportDiagnostic(Diagnostic.Create(Seedless, creation.GetLocation()));
        }
    }

    // The names are compared first, because asking for a type is dear.
    private static bool MayBeRandom(BaseObjectCreationExpressionSyntax creation) => creation switch
    {
        ObjectCreationExpressionSyntax named => IsRandom(named.Type),
        { Parent: EqualsValueClauseSyntax { Parent.Parent: VariableDeclarationSyntax declared } } => IsRandom(declared.Type),
        _ => false,
    };

    /// <summary>
    /// Only a first sieve on the text: System.Random fits, but so would a class named LootRandom,
    /// which the type test then turns away.
    /// </summary>
    private static bool IsRandom(TypeSyntax type) => type.ToString().EndsWith("Random");

    /// <summary>
    /// Compares the full name, so another class called Random, or a subclass, does not match.
    /// </summary>
    private static bool IsRandom(SyntaxNodeAnalysisContext context, ExpressionSyntax expression) =>
        context.SemanticModel.GetTypeInfo(expression, context.CancellationToken).Type?.ToDisplayString() == "System.Random";
}
