namespace Protocol;

/// <summary>A member's request for help with a research.</summary>
public sealed class UnionHelpItem
{
    public string Id { get; set; } = "";
    public string Uid { get; set; } = "";

    /// <summary>Who has helped.</summary>
    public List<string> HelpTimes { get; set; } = [];

    /// <summary>When the research ends without this request's helps.</summary>
    public long EndTime { get; set; }

    public int TechId { get; set; }

    public bool IsOpen(long now, int secondsPerHelp, int mostHelps) =>
        HelpTimes.Count < mostHelps && now < EndTime - (HelpTimes.Count * secondsPerHelp);
}
