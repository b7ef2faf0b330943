using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;
using BehaviorTree;

namespace Packer;

/// <summary>
/// Makes the ".bytes" tables: the container of the behaviour trees, and one file for each name of JSON file among the tables.
/// </summary>
public static class BinaryTables
{
    /// <summary>
    /// Works lazily: files are read and errors reported only while the caller enumerates.
    /// </summary>
    public static IEnumerable<(string Name, byte[] Content)> Build(PackContext context)
    {
        var trees = context.Files("trees", "*.tree").Select(path => CompileTree(path, context)).ToList();
        if (trees.Count > 0)
        {
            yield return (BehaviorData.FileName, Container(trees));
        }

        var filesByTable = context.Files("tables", "*.json").ToLookup(path => Path.GetFileNameWithoutExtension(path) + ".bytes");
        // The union makes the drop table appear even without a JSON file of its name; the lookup
        // then yields no files for it.
        foreach (var name in filesByTable.Select(files => files.Key).Union([DropConfig.FileName]))
        {
            // The compiled drops go in first, so a "DropList" array from JSON is appended to them.
            JsonObject start = name == DropConfig.FileName ? new() { ["DropList"] = DropNotation.Compile(context) } : [];
            yield return (name, Bytes(Join(start, filesByTable[name], context)));
        }
    }

    private static byte[] Bytes(JsonObject json) => Encoding.UTF8.GetBytes(json.ToJsonString());

    private static byte[] CompileTree(string path, PackContext context)
    {
        var name = Path.GetFileNameWithoutExtension(path);
        // Keeps a tree with only its name in the container if parsing fails.
        var tree = new BehaviorTreeData { fileName = name };
        try
        {
            tree = TreeText.Parse(name, File.ReadAllText(path));
        }
        catch (TreeTextException fault)
        {
            context.Error(path, fault.Line, fault.Message);
        }

        return JsonSerializer.SerializeToUtf8Bytes(tree);
    }

    /// <summary>
    /// Layout: the count, a start and a length for each tree, then the contents. Two trees of 10
    /// and 20 bytes have a header of 20 bytes and start at 20 and 30.
    /// </summary>
    private static byte[] Container(List<byte[]> trees)
    {
        var container = new ByteBufferWrite();
        container.WriteInt32(trees.Count);
        var start = sizeof(int) * (1 + 2 * trees.Count);
        foreach (var tree in trees)
        {
            container.WriteInt32(start);
            container.WriteInt32(tree.Length);
            start += tree.Length;
        }

        trees.ForEach(tree => container.WriteBytes(tree));
        return container.GetBytes();
    }

    /// <summary>
    /// Arrays of the same name are appended in file order; for any other value the later file wins.
    /// </summary>
    private static JsonObject Join(JsonObject joined, IEnumerable<string> files, PackContext context)
    {
        foreach (var (name, value) in files.SelectMany(path => Parse(path, context)))
        {
            if (joined[name] is JsonArray earlier && value is JsonArray items)
            {
                // A JSON node can have only one parent, so it is cloned before it moves.
                items.ToList().ForEach(item => earlier.Add(item?.DeepClone()));
            }
            else
            {
                joined[name] = value?.DeepClone();
            }
        }

        return joined;
    }

    private static JsonObject Parse(string path, PackContext context)
    {
        try
        {
            return JsonNode.Parse(File.ReadAllText(path)) as JsonObject ?? throw new JsonException("The file must hold one object.");
        }
        catch (JsonException error)
        {
            context.Error(path, (int)(error.LineNumber ?? 0) + 1, error.Message);
            return [];
        }
    }
}
