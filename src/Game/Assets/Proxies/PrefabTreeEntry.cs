namespace Game.Assets;

/// <summary>The names of the nodes in an object template, the template's own first, and which is whose child.</summary>
public sealed record PrefabTreeEntry(string Path, string[] Nodes, (int Parent, int Child)[] Edges)
{
    private const int BytesOfEdge = 2 * sizeof(int);

    /// <summary>Reads "prefabtree.bytes"; a file that promises more than it holds is refused.</summary>
    public static List<PrefabTreeEntry> ReadAll(byte[] file)
    {
        using var reader = new BinaryReader(new MemoryStream(file));
        var count = reader.ReadInt32();
        List<PrefabTreeEntry> entries = [];
        while (entries.Count < count)
        {
            entries.Add(Read(reader));
        }

        return entries;
    }

    private static PrefabTreeEntry Read(BinaryReader reader)
    {
        var path = reader.ReadString();
        var (nodes, edges) = (reader.ReadInt32(), reader.ReadInt32());
        var left = reader.BaseStream.Length - reader.BaseStream.Position;
        if (nodes < 1 || edges < 0 || nodes + ((long)edges * BytesOfEdge) > left)
        {
            throw new InvalidDataException($"The tree of {path} cannot have {nodes} nodes and {edges} edges.");
        }

        return new PrefabTreeEntry(
            path,
            [.. Enumerable.Range(0, nodes).Select(_ => reader.ReadString())],
            [.. Enumerable.Range(0, edges).Select(_ => (reader.ReadInt32(), reader.ReadInt32()))]);
    }
}
