using System.Text.Json.Serialization;

namespace Game.Battle;

/// <summary>A named place in a field's tree with the records that say what happens there. Plain data: nothing here is drawn.</summary>
public sealed class FieldNode
{
    private readonly List<FieldRecord> _records = [];
    private readonly List<FieldNode> _children = [];

    public FieldNode(
        string name, float x = 0, float y = 0, IReadOnlyList<FieldRecord>? records = null, IReadOnlyList<FieldNode>? children = null)
    {
        Name = name;
        X = x;
        Y = y;
        foreach (var record in records ?? [])
        {
            record.Node = this;
            _records.Add(record);
        }

        foreach (var child in children ?? [])
        {
            Add(child);
        }
    }

    public string Name { get; set; }

    public float X { get; set; }

    public float Y { get; set; }

    public IReadOnlyList<FieldRecord> Records => _records;

    public IReadOnlyList<FieldNode> Children => _children;

    [JsonIgnore]
    public FieldNode? Parent { get; private set; }

    [JsonIgnore]
    public Vector2 WorldPosition => new Vector2(X, Y) + (Parent?.WorldPosition ?? Vector2.Zero);

    public FieldNode Add(FieldNode child)
    {
        child.Parent = this;
        _children.Add(child);
        return child;
    }

    public void Remove()
    {
        Parent?._children.Remove(this);
        Parent = null;
    }

    /// <summary>The node at a path of names joined by slashes, or null.</summary>
    public FieldNode? Find(string path)
    {
        var node = this;
        foreach (var name in path.Split('/', StringSplitOptions.RemoveEmptyEntries))
        {
            node = node?._children.Find(child => child.Name == name);
        }

        return node;
    }

    /// <summary>The records of one kind on this node and below it, depth first.</summary>
    public IReadOnlyList<T> GetAll<T>()
        where T : FieldRecord
    {
        var found = new List<T>();
        Collect(found);
        return found;
    }

    public FieldNode Clone() =>
        new(Name, X, Y, [.. _records.Select(record => record.Copy())], [.. _children.Select(child => child.Clone())]);

    private void Collect<T>(List<T> found)
        where T : FieldRecord
    {
        foreach (var record in _records)
        {
            if (record is T wanted)
            {
                found.Add(wanted);
            }
        }

        foreach (var child in _children)
        {
            child.Collect(found);
        }
    }
}
