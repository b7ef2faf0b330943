namespace Game.Battle;

/// <summary>Leads from a unit's root node back to the unit.</summary>
public sealed class MBSpriteTag(int id, int type) : Component
{
    public int id { get; } = id;

    public int type { get; } = type;
}
