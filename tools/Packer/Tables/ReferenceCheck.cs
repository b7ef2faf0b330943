namespace Packer;

/// <summary>Follows the references that column titles declare, and names file, row and column of each broken one.</summary>
public sealed class ReferenceCheck
{
    private static readonly char[] ListMarks = ['&', '|', ';', ','];
    private static readonly string[] NoReference = ["0", "-1"];

    private readonly PackContext _context;
    private readonly Dictionary<string, HashSet<string>> _targets;

    public ReferenceCheck(PackContext context, IEnumerable<SourceTable> tables, SourceTable texts)
    {
        _context = context;
        _targets = tables.ToDictionary(table => table.Name, table => table.Rows.Keys.ToHashSet());
        _targets["text"] = [.. texts.Rows.Keys];
        _targets["sprite"] = [.. FileNames("art"), .. ArtStep.Variants(context).Select(variant => variant.Name)];
        _targets["sound"] = [.. SoundLibrary.All.SelectMany(clip => clip.Aliases.Append(clip.Name))];
        _targets["figure"] = [.. FileNames("figures"), .. FileNames("art")];
        _targets["tree"] = [.. FileNames("trees")];
        _targets["effect"] = [.. context.Files("effects", "*.fx").SelectMany(File.ReadLines).Select(line => line.Split(' '))
            .Where(words => words is ["effect", _, ..]).Select(words => words[1])];
    }

    public void Run(SourceTable table)
    {
        foreach (var (column, target) in table.References)
        {
            var cells = table.Rows.Values.Select(row => row.GetValueOrDefault(column)).OfType<SourceCell>();
            foreach (var cell in cells)
            {
                if (!_targets.TryGetValue(target, out var known))
                {
                    _context.Warning(cell.File, 1, $"column '{column}': refers to \"{target}\", which is no table");
                    break;
                }

                foreach (var name in NamesIn(cell.Text, target).Except(NoReference).Where(name => !known.Contains(name)))
                {
                    _context.Warning(cell.File, cell.Line, $"column '{column}': there is no {target} \"{name}\"");
                }
            }
        }
    }

    private static IEnumerable<string> NamesIn(string cell, string target)
    {
        var names = cell.Split(ListMarks, StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);

        // A sprite may be one group of a drawing, as in "house-bakery/roof".
        return target == "sprite" ? names.Select(name => name.Split('/')[0]) : names;
    }

    private IEnumerable<string> FileNames(string folder) => _context.Files(folder).Select(path => Path.GetFileName(path).Split('.')[0]);
}
