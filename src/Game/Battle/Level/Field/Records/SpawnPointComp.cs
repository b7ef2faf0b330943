using System.Text.Json.Serialization;

namespace Game.Battle;

/// <summary>A place where units enter: they are put on the child "begin" and head for the child "end".</summary>
public abstract class SpawnPointComp : FieldRecord
{
    public bool valid { get; set; } = true;

    [JsonIgnore]
    public FieldNode beginPoint => Node.Find("begin") ?? Node;

    [JsonIgnore]
    public FieldNode endPoint => Node.Find("end") ?? Node;
}
