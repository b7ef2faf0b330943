namespace Game.Modes.Urban;

/// <summary>What a chapter keeps for good, however often its run is reset.</summary>
public sealed partial class RTSUrbanChapter : ArchivesModelBase
{
    public partial int Score { get; set; }

    /// <summary>Until its card is first tapped.</summary>
    public partial bool IsNew { get; set; } = true;

    /// <summary>The keys of the cells under cloud.</summary>
    public partial KwdDictionary<int, int> FogDatas { get; set; }

    /// <summary>Whether cloud and items have been laid out.</summary>
    public partial bool HasInit { get; set; }

    public partial KwdDictionary<int, RTSUrbanItem> Items { get; set; }

    public partial bool HasCompleted { get; set; }
}
