/*
 * Checks names written in tables and views against sets of names that exist. The constructor
 * gathers a set for each kind of target: table ids, values of single columns, and names of files,
 * sounds and effects. The two Run methods then look up each name through Exists and report misses
 * as warnings, so checking goes on after a broken reference. The sets are taken once, so tables
 * must be fully merged before the check is constructed.
 */
namespace Packer;

/// <summary>Follows the references that column titles declare, and names file, row and column of each broken one.</summary>
public sealed class ReferenceCheck
{
    private static readonly char[] ListMarks = ['&', '|', ';', ','];
    /// <summary>
    /// Values that mean "nothing" in a cell and are not looked up.
    /// </summary>
    private static readonly string[] NoReference = ["0", "-1"];

    /// <summary>
    /// Matched against the end of an attribute's name, ignoring case, and the first match wins:
    /// "titleKey" is looked up among the texts.
    /// </summary>
    private static readonly (string Ending, string Target)[] AttributeTargets =
        [("key", "text"), ("sound", "sound"), ("figure", "figure"), ("effect", "effect")];

    private readonly PackContext _context;
    private readonly Dictionary<string, HashSet<string>> _targets;

    public ReferenceCheck(PackContext context, IReadOnlyList<SourceTable> tables, SourceTable texts)
    {
        // Must be set first, because FileNames reads it below.
        _context = context;
        _targets = tables.ToDictionary(table => table.Name, table => table.Rows.Keys.ToHashSet());
        // A dotted target such as "gacha_pool.PoolId" gets the values of that column as its set.
        // If no table has that name the set is empty, and every name is reported.
        foreach (var target in tables.SelectMany(table => table.References.Values).Where(name => name.Contains('.')).Distinct())
        {
            var parts = target.Split('.');
            _targets[target] = [.. tables.Where(table => table.Name == parts[0])
                .SelectMany(table => table.Rows.Keys.Select(id => table.Cell(id, parts[1])))];
        }

        // These assignments replace the ids of a table that has the same name.
        _targets["text"] = [.. texts.Rows.Keys];
        _targets["sprite"] = [.. FileNames("art"), .. ArtStep.Variants(context).Select(variant => variant.Name)];
        _targets["sound"] = [.. SoundLibrary.All.SelectMany(clip => clip.Aliases.Append(clip.Name))];
        _targets["figure"] = [.. FileNames("figures"), .. FileNames("art")];
        _targets["view"] = [.. FileNames(ViewFiles.Folder)];
        _targets["tree"] = [.. FileNames("trees")];
        // Only lines that start with the word "effect" count, and the second word is the name.
        _targets["effect"] = [.. context.Files("effects", "*.fx").SelectMany(File.ReadLines).Select(line => line.Split(' '))
            .Where(words => words is ["effect", _, ..]).Select(words => words[1])];
    }

    public void Run(SourceTable table)
    {
        foreach (var (column, target) in table.References)
        {
            // Rows that leave the column empty hold no cell for it and drop out here.
            var cells = table.Rows.Values.Select(row => row.GetValueOrDefault(column)).OfType<SourceCell>();
            foreach (var cell in cells)
            {
                if (!_targets.ContainsKey(target))
                {
                    _context.Warning(cell.File, 1, $"column '{column}': refers to \"{target}\", which is no table");
                    // An unknown target would fail for every cell, so one warning at the title
                    // line stands for the whole column.
                    break;
                }

                // Except also removes repeats: "12|0|12|13" is checked as 12 and 13.
                foreach (var name in NamesIn(cell.Text).Except(NoReference).Where(name => !Exists(target, name)))
                {
                    _context.Warning(cell.File, cell.Line, $"column '{column}': there is no {target} \"{name}\"");
                }
            }
        }
    }

    /// <summary>Checks what building a view does not: the texts, sounds, figures and effects that its attributes name.</summary>
    public void Run(Markup view)
    {
        foreach (var element in view.SelfAndDescendants())
        {
            foreach (var (attribute, name) in element.Attributes)
            {
                if (name.Length > 0 && TargetOf(attribute) is { } target && !Exists(target, name))
                {
                    _context.Warning(element.File, element.Line, $"attribute '{attribute}': there is no {target} \"{name}\"");
                }
            }
        }
    }

    private static string[] NamesIn(string cell) =>
        cell.Split(ListMarks, StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);

    /// <summary>
    /// Without a match, Find returns an empty tuple whose Target is null, and the attribute is not
    /// checked.
    /// </summary>
    private static string? TargetOf(string attribute) =>
        Array.Find(AttributeTargets, it => attribute.EndsWith(it.Ending, StringComparison.OrdinalIgnoreCase)).Target;

    // A sprite may be one group of a drawing, as in "house-bakery/roof", which only the packed art knows.
    private bool Exists(string target, string name) =>
        target == "sprite" && name.Contains('/') ? Art.Find(name) is not null : _targets[target].Contains(name);

    /// <summary>
    /// Cuts at the first dot, so "roof.a.png" gives "roof".
    /// </summary>
    private IEnumerable<string> FileNames(string folder) => _context.Files(folder).Select(path => Path.GetFileName(path).Split('.')[0]);
}
