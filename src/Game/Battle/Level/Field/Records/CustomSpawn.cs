/// <summary>A unit that already stands here when the team arrives.</summary>
public sealed class CustomSpawn : FieldRecord
{
    public int id { get; set; }
}
