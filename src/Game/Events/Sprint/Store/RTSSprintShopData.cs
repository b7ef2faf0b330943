namespace Game.Events.Sprint;

public sealed partial class RTSSprintShopData : ArchivesModelBase
{
    /// <summary>The ware that a shelf has moved on to, by shelf number.</summary>
    public partial KwdDictionary<int, int> RandomWareIds { get; set; }

    /// <summary>The wares bought from ladders.</summary>
    public partial KwdList<int> WareIds { get; set; }
}
