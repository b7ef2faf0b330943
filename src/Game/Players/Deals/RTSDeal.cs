namespace Game.Players;

/// <summary>One line of the <see cref="DealBook"/>.</summary>
public sealed partial class RTSDeal : ArchivesModelBase
{
    /// <summary>Set from the request on until the server has told whether it has done its part.</summary>
    public partial bool IsOpen { get; set; }

    /// <summary>The day of play on which it last came up.</summary>
    public partial int Day { get; set; }

    /// <summary>What the price of a <see cref="KeptDeed{T}"/> is paid in.</summary>
    public partial int Currency { get; set; }

    public partial int Amount { get; set; }
}
