namespace Game.Modes.Fishing;

public sealed partial class RTSFishingFood : ArchivesModelBase
{
    public partial bool HasStarted { get; set; }
    public partial long StartStamp { get; set; }
    public partial long EndStamp { get; set; }

    /// <summary>How many snacks were eaten today.</summary>
    public partial int CurrentIndex { get; set; }

    /// <summary>The first snack of the running blessing.</summary>
    public partial int VaildStartIndex { get; set; }
}
