namespace Protocol;

/// <summary>The reply of "mailoperate": the mails on which the operation was carried out.</summary>
public sealed class MailOperationRecvModel
{
    public List<string> MailIds { get; set; } = [];
    public RequestMailOperationType Type { get; set; }
}
