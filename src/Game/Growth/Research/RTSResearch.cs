/*
 * Saved research state: the items by study id, and the one research that may run.
 */
namespace Game.Growth;

public sealed partial class RTSResearch : ArchivesModelBase
{
    public partial KwdDictionary<int, RTSResearchItem> Data { get; set; }
    public partial bool IsResearching { get; set; }
    /// <summary>
    /// Is -1 before the first research and keeps the last id after completion, so IsResearching
    /// must be asked first.
    /// </summary>
    public partial int ResearchingID { get; set; } = -1;
    /// <summary>
    /// The start time in seconds; speeding up moves it into the past.
    /// </summary>
    public partial long ResearchingStamp { get; set; }
}
