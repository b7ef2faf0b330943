using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.CSharp.Syntax;
using Microsoft.CodeAnalysis.Text;

namespace Generators.Views;

/// <summary>Makes a components class from each view file, and reports names in it that no code uses.</summary>
[Generator]
public sealed class ViewBindingGenerator : IIncrementalGenerator
{
    private static readonly DiagnosticDescriptor Broken = new("VIEW001", "Broken view file", "{0}", "Views", DiagnosticSeverity.Error, true);

    private static readonly DiagnosticDescriptor Unused = new(
        "VIEW002",
        "Unused name",
        "No code uses '{0}': remove the name, or begin it with a small letter if it is only looked up by text",
        "Views",
        DiagnosticSeverity.Error,
        true);

    public void Initialize(IncrementalGeneratorInitializationContext context)
    {
        var files = context.AdditionalTextsProvider
            .Where(static file => file.Path.EndsWith(".xml", StringComparison.Ordinal) && Path.GetFileName(file.Path) != "theme.xml")
            .Select(static (file, token) => ViewFile.Read(file.Path, file.GetText(token)?.ToString() ?? ""))
            .Collect();
        var usedWords = context.SyntaxProvider
            .CreateSyntaxProvider(static (node, _) => node is CompilationUnitSyntax, static (syntax, _) => WordsOf(syntax.Node))
            .Collect();

        context.RegisterSourceOutput(files, Generate);
        context.RegisterImplementationSourceOutput(files.Combine(usedWords), static (output, input) => ReportUnused(output, input.Left, input.Right));
    }

    private static HashSet<string> WordsOf(SyntaxNode file) =>
        [.. file.DescendantTokens().Where(token => token.IsKind(SyntaxKind.IdentifierToken)).Select(token => token.ValueText)];

    private static void Generate(SourceProductionContext output, ImmutableArray<ViewFile> files)
    {
        var byName = new Dictionary<string, ViewFile>();
        foreach (var file in files)
        {
            if (byName.ContainsKey(file.Name))
                Report(output, Broken, file, 1, $"There is another view file named '{file.Name}'");
            byName[file.Name] = file;
        }

        foreach (var file in byName.Values)
        {
            foreach (var (line, problem) in file.Problems)
                Report(output, Broken, file, line, problem);
            if (file.Root is not null)
                output.AddSource($"{file.Name}.Components.g.cs", new ComponentsWriter(file, byName).Write());
        }
    }

    private static void ReportUnused(SourceProductionContext output, ImmutableArray<ViewFile> files, ImmutableArray<HashSet<string>> words)
    {
        var used = new HashSet<string>(words.SelectMany(set => set));
        foreach (var file in files)
        {
            foreach (var element in file.Root?.Descendants() ?? [])
            {
                if (ViewFile.MemberName(element) is { } name && !used.Contains(name))
                    Report(output, Unused, file, ViewFile.LineOf(element), name);
            }
        }
    }

    private static void Report(SourceProductionContext output, DiagnosticDescriptor kind, ViewFile file, int line, string detail)
    {
        var position = new LinePosition(Math.Max(0, line - 1), 0);
        output.ReportDiagnostic(Diagnostic.Create(kind, Location.Create(file.Path, default, new LinePositionSpan(position, position)), detail));
    }
}
