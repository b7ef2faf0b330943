namespace Game.Battle;

/// <summary>A house that can be knocked down. Its node is the middle of its foot.</summary>
public sealed class BuildingData : FieldRecord
{
    /// <summary>The row of "sprite_new" that fights for the house; unique within the field.</summary>
    public int tableId { get; set; }

    /// <summary>The figure that shows it.</summary>
    public string house { get; set; } = "";
}
