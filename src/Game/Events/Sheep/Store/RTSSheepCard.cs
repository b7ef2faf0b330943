namespace Game.Events.Sheep;

/// <summary>A card on the heap: its block and its kind.</summary>
public sealed partial class RTSSheepCard : ArchivesModelBase
{
    public partial int BlockIndex { get; set; }
    public partial int Value { get; set; }
}
