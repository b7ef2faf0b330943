/*
 * Finds the partial classes whose first listed base is the model base and adds one source for
 * each, with the text that ModelWriter makes from the class symbol. IsModelDeclaration tests
 * syntax alone, so that a symbol is looked up only for the nodes that pass.
 */
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.CSharp.Syntax;

namespace Generators.Models;

/// <summary>Completes every partial class derived from ArchivesModelBase: each partial property becomes a saved member.</summary>
[Generator]
public sealed class SavedModelGenerator : IIncrementalGenerator
{
    private const string BaseName = "ArchivesModelBase";

    public void Initialize(IncrementalGeneratorInitializationContext context)
    {
        var sources = context.SyntaxProvider.CreateSyntaxProvider(
            static (node, _) => IsModelDeclaration(node),
            static (syntax, _) =>
            {
                var model = (INamedTypeSymbol)syntax.SemanticModel.GetDeclaredSymbol(syntax.Node)!;
                return (File: model.ToDisplayString() + ".g.cs", Text: new ModelWriter(model).Write());
            });
        context.RegisterSourceOutput(sources, static (output, source) => output.AddSource(source.File, source.Text));
    }

    /// <summary>
    /// Only the direct base counts, by its bare name: a class derived from a model is not itself a
    /// model.
    /// </summary>
    internal static bool IsModel(ITypeSymbol type) => type.BaseType?.Name == BaseName;

    /// <summary>
    /// A qualified base such as "Some.ArchivesModelBase" does not match, since it is no
    /// IdentifierNameSyntax.
    /// </summary>
    private static bool IsModelDeclaration(SyntaxNode node) =>
        node is ClassDeclarationSyntax { BaseList: { } bases } declaration
        && declaration.Modifiers.Any(SyntaxKind.PartialKeyword)
        && bases.Types.FirstOrDefault()?.Type is IdentifierNameSyntax { Identifier.Text: BaseName };
}
