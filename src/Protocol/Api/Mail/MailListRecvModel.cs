namespace Protocol;

/// <summary>The reply of "mailinfo".</summary>
public sealed class MailListRecvModel
{
    public required List<MailRecvModel?> Mail { get; set; } = [];
}
