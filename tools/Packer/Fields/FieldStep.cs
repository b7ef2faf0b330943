/*
 * Gathers the field files by name, first the levels built from the street recipes and then the
 * hand-made ones, and writes them compressed. Because both share one dictionary, a hand-made field
 * replaces the built level of its name. The whole step runs only if the field folder or the
 * version has changed, and it prunes outputs whose name is gone.
 */
using System.Globalization;
using System.IO.Compression;
using System.Text;
using System.Text.Json;

namespace Packer;

/// <summary>Builds a field file for every level of every street recipe; a hand-made field file of the same name takes its place.</summary>
public sealed class FieldStep : PackStep
{
    // Raise it when the builder lays streets out differently.
    private const int Version = 7;

    /// <summary>
    /// The version is part of the key, so raising it rebuilds the fields even if no input has
    /// changed.
    /// </summary>
    public override void Run(PackContext context) =>
        context.WhenChanged($"fields-{Version}", context.Files(FieldLibrary.Folder), () => Pack(context));

    private static void Pack(PackContext context)
    {
        var fields = BuildStreets(context);
        foreach (var path in context.Files(FieldLibrary.Folder, "*.json"))
        {
            try
            {
                // Parsing and writing again brings hand-made files into the same form as built
                // ones, and finds their faults here.
                fields[Path.GetFileNameWithoutExtension(path)] = FieldConfiguration.Parse(File.ReadAllText(path)).ToJson();
            }
            catch (JsonException error)
            {
                // JsonException counts lines from 0 and may not know the line at all; the report
                // counts from 1.
                context.Error(path, (int)(error.LineNumber ?? 0) + 1, error.Message);
            }
        }

        foreach (var (name, json) in fields)
        {
            context.Write(FieldLibrary.FileOf(name), Gzip.Pack(Encoding.UTF8.GetBytes(json), CompressionLevel.SmallestSize));
        }

        context.Prune(FieldLibrary.Folder, fields.Keys.Select(name => context.OutputPath(FieldLibrary.FileOf(name))));
    }

    private static Dictionary<string, string> BuildStreets(PackContext context)
    {
        var cast = new SourceFile(Path.Combine(context.Source, FieldLibrary.Folder, "cast.csv"), context).Rows
            .ToDictionary(row => row[0].Text, row => int.Parse(row[1].Text, CultureInfo.InvariantCulture));
        var fields = new Dictionary<string, string>();
        foreach (var file in context.Files(FieldLibrary.Folder, "streets.csv").Select(path => new SourceFile(path, context)))
        {
            foreach (var row in file.Rows)
            {
                // Cells are matched to the titles of their columns, so a recipe finds its values
                // by name.
                var recipe = new StreetRecipe(file.Titles.Zip(row).ToDictionary(pair => pair.First, pair => pair.Second.Text), cast);
                try
                {
                    for (var step = 1; step <= recipe.Levels; step++)
                    {
                        var field = new FieldConfiguration { superRoot = new StreetBuilder(recipe, step).Build() };
                        // A recipe called park with three levels gives park-1 to park-3. Add
                        // throws on a name that exists already, which is then reported below like
                        // a fault in the recipe.
                        fields.Add($"{recipe.Name}-{step}", field.ToJson());
                    }
                }
                catch (SystemException error)
                {
                    // The first fault ends this row only: levels built before it are kept, and the
                    // next row is still read.
                    context.Error(file.Path, row[0].Line, error.Message);
                }
            }
        }

        return fields;
    }
}
