/*
 * Turns the source tables, texts and heaps into the files of the "config_" folders, one folder for
 * each tag. Run merges the CSV files by name and tag, completes the story skills, then checks
 * references and encodes each table. Everything gathers in _outputs under its path, and only the
 * last call, to Write, puts it on disk and prunes the folders.
 */
namespace Packer;

/// <summary>
/// Merges, checks and encrypts the tables and texts. "name.csv" belongs to the common tag; "name.b.csv" holds the cells that differ
/// for the players of tag b; tags are lower case, as the login reports them. The heaps go with them as they are.
/// </summary>
public sealed class TableStep : PackStep
{
    private const string DependencyTable = "config_dependent";

    /// <summary>
    /// Content by path below the streaming folder. Adding a path again replaces its content.
    /// </summary>
    private readonly Dictionary<string, byte[]> _outputs = [];

    public override void Run(PackContext context)
    {
        var files = context.Files("tables", "*.csv").Select(path => new SourceFile(path, context)).ToLookup(file => NameAndTag(file.Path));
        var tables = files.ToDictionary(group => group.Key, group => Merge(group.Key, files, context));
        if (tables.TryGetValue((StorySkills.Table, ConfigLoad.CommonTag), out var story))
        {
            // Fills the story table in place, so it has to come before the loop that checks and
            // encodes the tables. Once there is a story table, a missing street or hero table
            // stops the run with an exception.
            StorySkills.Complete(
                story, tables[(StorySkills.Street, ConfigLoad.CommonTag)], tables[(StorySkills.Heroes, ConfigLoad.CommonTag)]);
        }

        var texts = TextTable.Read(context);
        var common = tables.Where(pair => pair.Key.Tag == ConfigLoad.CommonTag).Select(pair => pair.Value);
        var references = new ReferenceCheck(context, [.. common], texts);
        foreach (var ((name, tag), table) in tables)
        {
            references.Run(table);
            AddTable(tag, name, table.ToCsv());
        }

        foreach (var path in context.Files(ViewFiles.Folder, "*.xml"))
        {
            references.Run(Markup.Parse(File.ReadAllText(path), path));
        }

        AddTable(ConfigLoad.CommonTag, texts.Name, TextTable.ToCsv(texts));
        AddPlayerTags(tables.GetValueOrDefault((DependencyTable, ConfigLoad.CommonTag)));
        foreach (var (name, content) in BinaryTables.Build(context))
        {
            _outputs[$"config_{ConfigLoad.CommonTag}/Bina/{name}"] = content;
        }

        foreach (var path in context.Files("heaps", "*.json"))
        {
            _outputs[$"config_{ConfigLoad.CommonTag}/Json/{Path.GetFileName(path)}"] = File.ReadAllBytes(path);
        }

        Write(context);
    }

    /// <summary>
    /// Splits at the first dot only: "skill.b.csv" gives ("skill", "b"), and "skill.csv" gives
    /// "skill" with the common tag.
    /// </summary>
    private static (string Name, string Tag) NameAndTag(string path)
    {
        var parts = Path.GetFileNameWithoutExtension(path).Split('.', 2);
        return (parts[0], parts.ElementAtOrDefault(1) ?? ConfigLoad.CommonTag);
    }

    /// <summary>
    /// Common files go in first and those of the tag override them, so the result for a tag is a
    /// whole table, not just the cells that differ.
    /// </summary>
    private static SourceTable Merge((string Name, string Tag) key, ILookup<(string, string), SourceFile> files, PackContext context)
    {
        var table = new SourceTable(key.Name);
        foreach (var file in files[(key.Name, ConfigLoad.CommonTag)])
        {
            table.Merge(file, context);
        }

        foreach (var file in key.Tag == ConfigLoad.CommonTag ? [] : files[key])
        {
            table.Merge(file, context, overrides: true);
        }

        return table;
    }

    private void AddTable(string tag, string name, byte[] csv) =>
        _outputs[$"config_{tag}/{GameConstants.CSVAssets}/{name}.csv"] = TableFile.Encode(csv);

    // The game knows a tag only by its files, so one that changes no table still gets a copy of the list of tags.
    private void AddPlayerTags(SourceTable? dependencies)
    {
        // Both the id and its "pre_config" count as tags, and an empty one means the common tag. A
        // row "b" with no "pre_config" thus puts the list into the folders of b and of the common
        // tag. Tags that repeat only write the same content again.
        foreach (var tag in dependencies?.Rows.Keys.SelectMany(id => new[] { id, dependencies.Cell(id, "pre_config") }) ?? [])
        {
            AddTable(tag.Length > 0 ? tag : ConfigLoad.CommonTag, DependencyTable, dependencies!.ToCsv());
        }
    }

    private void Write(PackContext context)
    {
        foreach (var (path, content) in _outputs)
        {
            context.Write($"{StreamingSummaryStep.Folder}/{path}", content);
        }

        var kept = _outputs.Keys.Select(path => Path.Combine(context.Output, StreamingSummaryStep.Folder, path)).ToList();
        // The folders come from the disk, not from _outputs, so a tag that has lost its last table
        // is pruned too.
        foreach (var folder in Directory.GetDirectories(Path.Combine(context.Output, StreamingSummaryStep.Folder), "config_*"))
        {
            context.Prune(folder, kept);
        }
    }
}
