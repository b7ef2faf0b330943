using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp.Syntax;

namespace Generators.Models;

/// <summary>One saved property of a model, reduced to what the writer needs.</summary>
internal sealed class ModelProperty(IPropertySymbol symbol)
{
    private static readonly SymbolDisplayFormat TypeFormat = SymbolDisplayFormat.FullyQualifiedFormat
        .AddMiscellaneousOptions(SymbolDisplayMiscellaneousOptions.IncludeNullableReferenceTypeModifier);

    public string Name => symbol.Name;

    public string Type => symbol.Type.ToDisplayString(TypeFormat);

    /// <summary>The type as a saved text gives it, where any reference can be missing.</summary>
    public string GivenType => Type + (Fallback == null ? "" : "?");

    public string Parameter => "@" + char.ToLowerInvariant(Name[0]) + Name.Substring(1);

    public string Modifiers => Syntax.Modifiers.ToString();

    public string SetterModifiers => Syntax.AccessorList!.Accessors.Last().Modifiers.ToString();

    public bool HasInitializer => Syntax.Initializer != null;

    public bool IsReference => symbol.Type.IsReferenceType;

    /// <summary>A nested model or container, which joins its owner's tree.</summary>
    public bool IsChild => SavedModelGenerator.IsModel(symbol.Type);

    /// <summary>The expression that stands in for a missing value; null where the declared type needs none.</summary>
    public string? Fallback
    {
        get
        {
            if (!IsReference || symbol.NullableAnnotation == NullableAnnotation.Annotated)
            {
                return null;
            }

            if (symbol.Type.SpecialType == SpecialType.System_String)
            {
                return "\"\"";
            }

            return symbol.Type is IArrayTypeSymbol ? "[]" : $"new {Type}()";
        }
    }

    private PropertyDeclarationSyntax Syntax => (PropertyDeclarationSyntax)symbol.DeclaringSyntaxReferences[0].GetSyntax();
}
