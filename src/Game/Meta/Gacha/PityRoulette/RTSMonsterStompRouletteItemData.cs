namespace Game.Meta;

/// <summary>How one item of a pity roulette has fared in the running event.</summary>
public sealed partial class RTSMonsterStompRouletteItemData : ArchivesModelBase
{
    public partial int Id { get; set; }
    public partial int DrawTimes { get; set; }

    /// <summary>Runs down with every spin that the item does not win; at 1 its pity applies.</summary>
    public partial int DrawTimesLeftOfTriggerFloors { get; set; }
    public partial int TriggeredFloorsTimes { get; set; }
    public partial int UpTimes { get; set; }
}
