namespace Game.Save;

/// <summary>The price of what the server was asked for, for as long as it has not told whether it has granted it.</summary>
public sealed partial class RTSOwedPrice : ArchivesModelBase
{
    /// <summary>0 when nothing is owed.</summary>
    public partial int Currency { get; set; }

    public partial int Amount { get; set; }

    /// <summary>How the server's record of such grants stood before.</summary>
    public partial long Record { get; set; }
}
