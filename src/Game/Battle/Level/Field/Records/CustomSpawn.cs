namespace Game.Battle;

/// <summary>A unit that already stands here when the team arrives; a defender keeps its post until the fight begins.</summary>
public sealed class CustomSpawn : FieldRecord
{
    public int id { get; set; }
}
