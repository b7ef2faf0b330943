/*
 * Builds a field's node tree from a chain of configurations, each of which may name the one it
 * builds on. GetObjectFromConfig walks down to the bottom layer, clones that layer's tree, then
 * runs the edits of all layers over the clone from the bottom up, so an upper layer has the last
 * word. Each edit finds its node by path from the root, so it sees what earlier edits added, moved
 * or removed. Helpers signal a bad edit by throwing, and ApplyCustomization turns that into a log
 * line.
 */
using System.Globalization;

namespace Game.Battle;

/// <summary>Turns a field configuration into a tree of its own.</summary>
public static class TestFieldConfiguration
{
    /// <summary>
    /// Limits the chain, the requested configuration included, so that a loop of names ends in an
    /// error.
    /// </summary>
    private const int MaxLayers = 32;

    /// <summary>Copies the bottom layer and applies the edits of each layer in turn; layers are loaded by name.</summary>
    public static FieldNode GetObjectFromConfig(FieldConfiguration config, Func<string, FieldConfiguration> load)
    {
        // The requested configuration lies at the bottom of the stack and the deepest layer on
        // top, so Peek gives the next one to follow.
        var layers = new Stack<FieldConfiguration>([config]);
        while (layers.Peek().super is { } below)
        {
            if (layers.Count == MaxLayers)
            {
                throw new InvalidDataException($"The field \"{below}\" builds on itself.");
            }

            layers.Push(load(below));
        }

        // Only the deepest layer's tree counts. It is cloned so that edits leave the configuration
        // itself unchanged and it can be used again.
        var root = layers.Peek().superRoot?.Clone() ?? throw new InvalidDataException("A field needs \"superRoot\" or \"super\".");
        // A stack enumerates from the top, which here means from the deepest layer up to the
        // requested one.
        foreach (var customization in layers.SelectMany(layer => layer.customizations))
        {
            ApplyCustomization(root, customization);
        }

        return root;
    }

    /// <summary>Applies one edit. A faulty one is logged and skipped, so that the level still plays.</summary>
    public static void ApplyCustomization(FieldNode source, Customization customization)
    {
        try
        {
            Apply(source, customization);
        }
        catch (Exception error) when (error is InvalidDataException or FormatException or OverflowException)
        {
            Log.Error($"source={source.Name}, customization={customization}, exceptionMsg={error.Message}");
        }
    }

    public static float parseFloat(string text) => float.Parse(text, CultureInfo.InvariantCulture);

    /// <summary>
    /// Each case looks up and parses everything before it changes the tree, so an edit that throws
    /// leaves no half-done change.
    /// </summary>
    private static void Apply(FieldNode source, Customization edit)
    {
        var node = NodeAt(source, edit.parameter1);
        var value = edit.parameter3;
        switch (edit.type)
        {
            // The new subtree goes to the end of the siblings under its own name, and later paths
            // must use that name.
            case CustomizationType.ReplaceNode:
                (node.Parent ?? throw new InvalidDataException("The root cannot be replaced.")).Add(Template(edit));
                node.Remove();
                break;
            case CustomizationType.AddChild:
                node.Add(Template(edit));
                break;
            case CustomizationType.RemoveNode:
                node.Remove();
                break;
            case CustomizationType.SetBuildingId:
                RecordOn<BuildingData>(node).tableId = ParseInt(value);
                break;
            case CustomizationType.SetMonsterIds:
                // Empty entries are dropped, so "101,,102" gives 101 and 102, but one unreadable
                // number rejects the whole list.
                RecordOn<SpawnRule>(node).monsterIds = [.. value.Split(',', StringSplitOptions.RemoveEmptyEntries).Select(ParseInt)];
                break;
            case CustomizationType.SetLocalPosition:
                (node.X, node.Y) = ParsePair(value, parseFloat);
                break;
            case CustomizationType.CopyNode:
                // Here parameter3 is the path of the new parent. The copy keeps its local
                // position, so it moves with that parent.
                NodeAt(source, value).Add(node.Clone());
                break;
            case CustomizationType.SetSpawnCount:
                RecordOn<SpawnRule>(node).spawnCount = ParseInt(value);
                break;
            case CustomizationType.MonsterSpawnValid:
                // Only "0" switches the point off; any other text switches it on.
                RecordOn<MonsterSpawn>(node).valid = value.Trim() != "0";
                break;
            case CustomizationType.SetCustomSpawnId:
                RecordOn<CustomSpawn>(node).id = ParseInt(value);
                break;
            case CustomizationType.SetSpawnTime:
                var rule = RecordOn<SpawnRule>(node);
                (rule.spawnTimeMinMillisecondTime, rule.spawnTimeMaxMillisecondTime) = ParsePair(value, ParseInt);
                break;
        }
    }

    /// <summary>
    /// An empty path gives the root itself, because Find then has no names to follow.
    /// </summary>
    private static FieldNode NodeAt(FieldNode source, string path) =>
        source.Find(path) ?? throw new InvalidDataException($"There is no node at \"{path}\".");

    private static FieldNode Template(Customization edit) =>
        edit.parameter2?.Clone() ?? throw new InvalidDataException("The subtree to put in is missing.");

    private static T RecordOn<T>(FieldNode node)
        where T : FieldRecord =>
        node.Records.OfType<T>().FirstOrDefault() ?? throw new InvalidDataException($"\"{node.Name}\" has no {typeof(T).Name}.");

    private static int ParseInt(string text) => int.Parse(text, CultureInfo.InvariantCulture);

    /// <summary>
    /// Values after the second are ignored: "3,4,5" gives 3 and 4, while "3" alone throws.
    /// </summary>
    private static (T First, T Second) ParsePair<T>(string text, Func<string, T> parse) =>
        text.Split(',') is [string first, string second, ..]
            ? (parse(first), parse(second))
            : throw new FormatException("Two values are needed.");
}
