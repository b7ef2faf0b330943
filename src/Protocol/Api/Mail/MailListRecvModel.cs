namespace Protocol;

/// <summary>The reply of "mailinfo".</summary>
public sealed class MailListRecvModel
{
    public List<MailRecvModel?>? Mail { get; set; }
}
