namespace Game.Union;

/// <summary>A name that the player has paid to give, for as long as the server has not told whether the union bears it.</summary>
public sealed partial class RTSUnionNaming : ArchivesModelBase
{
    /// <summary>In blue diamonds; 0 when nothing is owed.</summary>
    public partial int Price { get; set; }

    public partial string Name { get; set; } = "";

    /// <summary>How often the union had been renamed before; -1 for one that is being founded.</summary>
    public partial int ModNameCnt { get; set; }
}
