namespace Game.Battle;

/// <summary>The record on the root of a field.</summary>
public sealed class FieldData : FieldRecord
{
    public float floorY { get; set; } = -0.9f;

    /// <summary>The land whose scenery and light the field shows.</summary>
    public int land { get; set; } = 1;

    /// <summary>The areas in play order.</summary>
    public IReadOnlyList<FieldStageData> stages { get; set; } = [];
}
