namespace Protocol;

/// <summary>One mail as it goes to the game. Its texts may be keys, which the game translates and fills with the arguments.</summary>
public sealed class MailRecvModel
{
    public const int AdMail = 2;

    public string MailId { get; set; } = "";

    /// <summary>The kind of mail, for the server's own use.</summary>
    public int TemplateId { get; set; }

    public string Title { get; set; } = "";
    public string Content { get; set; } = "";
    public string SenderName { get; set; } = "";
    public string[] Arguments { get; set; } = [];

    /// <summary>A <see cref="MailAttachment"/> as JSON, or empty.</summary>
    public string? Reward { get; set; }

    public int IsRead { get; set; }
    public int IsReward { get; set; }
    public long GenerateTime { get; set; }

    /// <summary>When it expires; negative for never.</summary>
    public long ValidTime { get; set; }

    public int MailType { get; set; }
    public int AutoDel { get; set; }
}
