namespace Game.Events.Sheep;

/// <summary>The cards still on the heap, the kinds in the tray, and the moves since the last match.</summary>
public sealed partial class RTSSheepLevel : ArchivesModelBase
{
    public partial KwdList<RTSSheepCard> Cards { get; set; }
    public partial KwdList<int> Selects { get; set; }
    public partial KwdList<RTSSheepOperation> History { get; set; }
}
