namespace Protocol;

/// <summary>The reply of "mailoperate": the mails on which the operation was carried out.</summary>
public sealed class MailOperationRecvModel
{
    public required List<string> MailIds { get; set; } = [];
    public required RequestMailOperationType Type { get; set; }
}
