namespace Game.Union;

public sealed partial class RTSUnionTech : ArchivesModelBase
{
    public partial KwdDictionary<int, RTSUnionTechItem> Data { get; set; }
    public partial bool IsResearching { get; set; }
    public partial int ResearchingID { get; set; } = -1;
    public partial long ResearchingStamp { get; set; }

    /// <summary>Seconds credited by requests for help that a newer one has replaced.</summary>
    public partial int BonusTime { get; set; }

    /// <summary>The helps of the linked request, kept so that they count before the chat has been heard from.</summary>
    public partial int HelpCount { get; set; }

    public partial long HelpTimestamp { get; set; }
    public partial string RelatedChatMsgId { get; set; } = "";
}
