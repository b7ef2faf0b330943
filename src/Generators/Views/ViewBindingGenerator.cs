/*
 * Reads the view files, joins them with using lines for the namespaces below Game, and hands both
 * to Generate. That first settles which file owns each class name, then reports the problems of
 * the files it kept and adds a source for each one that could be parsed.
 */
using System.Collections.Immutable;
using Microsoft.CodeAnalysis;

namespace Generators.Views;

/// <summary>Makes a components class from each view file.</summary>
[Generator]
public sealed class ViewBindingGenerator : IIncrementalGenerator
{
    private static readonly DiagnosticDescriptor Broken =
        new("VIEW001", "Broken view file", "{0}", "Views", DiagnosticSeverity.Error, true);

    public void Initialize(IncrementalGeneratorInitializationContext context)
    {
        // Collected into one array because duplicates show only across files and each writer gets
        // the whole dictionary.
        var files = context.AdditionalTextsProvider.Where(ViewFile.IsView).Select(ViewFile.Read).Collect();
        var usings = context.CompilationProvider.Select(static (compilation, _) => UsingsOf(compilation));
        context.RegisterSourceOutput(files.Combine(usings), static (output, input) => Generate(output, input.Left, input.Right));
    }

    // A view file names widgets without saying which feature they belong to.
    private static string UsingsOf(Compilation compilation)
    {
        var game = compilation.GlobalNamespace.GetNamespaceMembers().FirstOrDefault(space => space.Name == "Game");
        return game is null ? "" : string.Concat(Below(game).Select(space => $"using {space.ToDisplayString()};\n"));
    }

    /// <summary>
    /// Goes down through all levels, a parent before its children: Game.Shop, then Game.Shop.Items.
    /// The starting namespace is not included.
    /// </summary>
    private static IEnumerable<INamespaceSymbol> Below(INamespaceSymbol space) =>
        space.GetNamespaceMembers().SelectMany(child => Below(child).Prepend(child));

    private static void Generate(SourceProductionContext output, ImmutableArray<ViewFile> files, string usings)
    {
        var byName = new Dictionary<string, ViewFile>();
        var classNames = new HashSet<string>();
        foreach (var file in files)
        {
            // The class name is compared, not the file name: "Item.xml" and "ItemView.xml" both
            // give ItemComponents. The first in the array wins, which also keeps the names of the
            // added sources distinct.
            if (classNames.Add(file.ClassName))
            {
                byName[file.Name] = file;
            }
            else
            {
                output.ReportDiagnostic(Diagnostic.Create(Broken, file.At(1), $"Another view file also gives the class {file.ClassName}"));
            }
        }

        // A second pass, since byName must be complete before a writer uses it.
        foreach (var file in byName.Values)
        {
            foreach (var (line, problem) in file.Problems)
            {
                output.ReportDiagnostic(Diagnostic.Create(Broken, file.At(line), problem));
            }

            // Root is null only after a parse error, so a file with mere name problems still gets
            // its class.
            if (file.Root is not null)
            {
                output.AddSource($"{file.Name}.Components.g.cs", new ComponentsWriter(file, byName, usings).Write());
            }
        }
    }
}
