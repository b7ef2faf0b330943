namespace Game.Events.Sheep;

/// <summary>A move that can be taken back: the block that a card of this kind came from.</summary>
public sealed partial class RTSSheepOperation : ArchivesModelBase
{
    public partial int BlockIndex { get; set; }
    public partial int TableId { get; set; }
}
