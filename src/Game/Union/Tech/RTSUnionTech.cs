namespace Game.Union;

public sealed partial class RTSUnionTech : ArchivesModelBase
{
    public partial KwdDictionary<int, RTSUnionTechItem> Data { get; set; }
    public partial bool IsResearching { get; set; }
    public partial int ResearchingID { get; set; } = -1;

    /// <summary>When the research began, in UTC seconds; what shortens it moves it back.</summary>
    public partial long ResearchingStamp { get; set; }

    /// <summary>Seconds credited by requests for help that a newer one has replaced.</summary>
    public partial int BonusTime { get; set; }

    /// <summary>How many have answered the request for help that counts for the research.</summary>
    public partial int HelpCount { get; set; }

    /// <summary>When the player last asked for help, by the local clock.</summary>
    public partial long HelpTimestamp { get; set; }

    public partial int SkipTimeItemUsed { get; set; }
    public partial int SkipTimeItemCount { get; set; }

    /// <summary>The chat message with the request for help that counts for the research.</summary>
    public partial string RelatedChatMsgId { get; set; } = "";
}
