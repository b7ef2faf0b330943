namespace Game.Modes.Mining;

public sealed partial class RTSMiningRegion : ArchivesModelBase
{
    /// <summary>The cells of each layer, by the layer's name.</summary>
    public partial KwdDictionary<string, RTSCommonDict> Tilemaps { get; set; }

    public partial RTSCommonDict Dict { get; set; }

    /// <summary>The zones stacked so far; empty until the map is first made.</summary>
    public partial KwdList<int> Zones { get; set; }

    /// <summary>How far the window has moved down, 0 or negative; the next visit shifts the map up by it.</summary>
    public partial int NewHeight { get; set; }

    public partial int ValidDepth { get; set; }

    public partial int TutorialIndex { get; set; }

    /// <summary>The map's lowest row.</summary>
    public partial int BoundHeight { get; set; }

    public partial int TutorialLayerIndex { get; set; }

    public partial int Version { get; set; }
}
