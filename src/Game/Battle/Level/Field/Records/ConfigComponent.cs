namespace Game.Battle;

/// <summary>Marks the node under which the spawn, location and settings records of one area sit.</summary>
public sealed class ConfigComponent : FieldRecord
{
    public int id { get; set; }
}
