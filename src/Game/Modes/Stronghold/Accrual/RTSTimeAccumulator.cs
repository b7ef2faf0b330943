namespace Game.Modes.Stronghold;

public sealed partial class RTSTimeAccumulator : ArchivesModelBase
{
    /// <summary>Factors on the output of a step.</summary>
    public partial RTSBoundAggregator Multiplier { get; set; }

    /// <summary>Factors on the capacity.</summary>
    public partial RTSBoundAggregator MaxValue { get; set; }

    public partial RTSOperationData Value { get; set; }

    /// <summary>The moment up to which output has been counted.</summary>
    public partial long OutputTimestamp { get; set; }

    /// <summary>Stays 0: the owner says what a step yields.</summary>
    public partial RTSOperationData Basic { get; set; }

    /// <summary>Factors that divide the length of a step.</summary>
    public partial RTSBoundAggregator DeltaTime { get; set; }
}
