/*
 * Compiles sources in memory and returns the errors as one line of text for a test to compare.
 * Code becomes syntax trees, and other sources reach generators and analyzers as additional files.
 * The generators run first; if they report nothing, the analyzers examine the compilation that
 * includes the generated code.
 */
using System.Collections.Immutable;
using Generators.Chance;
using Generators.Layers;
using Generators.Models;
using Generators.Texts;
using Generators.Views;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.Diagnostics;
using Microsoft.CodeAnalysis.Text;

namespace Build.Tests;

/// <summary>Compiles a snippet against the game, with the generators and analyzers of the real build.</summary>
public static class Compiler
{
    /// <summary>
    /// Added as a tree of its own, so that snippets can do without these usings.
    /// </summary>
    private const string Usings = "global using Engine; global using Engine.Canvas; global using Game.Save;";

    private static readonly CSharpParseOptions Language = new(LanguageVersion.Preview);

    private static readonly ImmutableArray<DiagnosticAnalyzer> Analyzers =
    [
        new UnusedNameAnalyzer(), new UnsavedMemberAnalyzer(), new LayerAnalyzer(), new TextKeyAnalyzer(), new SeedlessChanceAnalyzer(),
    ];

    /// <summary>
    /// The list of assemblies comes from the running test process, so Engine and Game have to be
    /// among its dependencies. The first part of the file name decides: System.Linq.dll counts as
    /// System.
    /// </summary>
    private static readonly MetadataReference[] References =
    [
        .. ((string)AppContext.GetData("TRUSTED_PLATFORM_ASSEMBLIES")!).Split(Path.PathSeparator)
            .Where(path => Path.GetFileName(path).Split('.')[0] is "System" or "Engine" or "Game" or "Newtonsoft")
            .Select(path => MetadataReference.CreateFromFile(path)),
    ];

    /// <summary>
    /// A view named Main is passed on as Main.xml.
    /// </summary>
    public static Task<string> ErrorsOf(string code, params (string Name, string Xml)[] views) =>
        ErrorsOf([("Snippet.cs", code), .. views.Select(view => ($"{view.Name}.xml", view.Xml))]);

    /// <summary>Each error as its id, followed by the line if it lies in a file that is not code.</summary>
    public static async Task<string> ErrorsOf(IReadOnlyList<(string Path, string Text)> sources)
    {
        var (code, others) = (sources.Where(source => IsCode(source.Path)), sources.Where(source => !IsCode(source.Path)));
        AdditionalText[] files = [.. others.Select(source => new TextFile(source.Path, source.Text))];
        var trees = code.Append((Path: "Usings.cs", Text: Usings))
            .Select(source => CSharpSyntaxTree.ParseText(source.Text, Language, source.Path));
        var source = CSharpCompilation.Create("Snippet", trees, References, new(OutputKind.DynamicallyLinkedLibrary));
        CSharpGeneratorDriver
            .Create([new ViewBindingGenerator().AsSourceGenerator(), new SavedModelGenerator().AsSourceGenerator()], files, Language)
            .RunGeneratorsAndUpdateCompilation(source, out var whole, out var found);
        // Whatever a generator reports, even a warning, keeps the analyzers from running.
        // Otherwise the result also holds the compiler's own errors, so a snippet with a slip
        // shows a CS id.
        if (found.IsEmpty)
        {
            var analysis = whole.WithAnalyzers(Analyzers, new AnalyzerOptions([.. files]));
            found = await analysis.GetAllDiagnosticsAsync();
        }

        // Sorting makes the text independent of the order in which errors are found. An id that
        // occurs twice is listed twice.
        return string.Join(' ', found.Where(it => it.Severity == DiagnosticSeverity.Error).Select(Describe).Order());
    }

    private static bool IsCode(string path) => path.EndsWith(".cs", StringComparison.Ordinal);

    private static string Describe(Diagnostic error) => error.Location.Kind == LocationKind.ExternalFile
        ? $"{error.Id}:{error.Location.GetLineSpan().StartLinePosition.Line + 1}"
        : error.Id;

    /// <summary>
    /// Hands a text from memory to Roslyn, which expects additional files as objects of this base
    /// class.
    /// </summary>
    private sealed class TextFile(string path, string text) : AdditionalText
    {
        public override string Path => path;

        public override SourceText GetText(CancellationToken cancellationToken = default) => SourceText.From(text);
    }
}
