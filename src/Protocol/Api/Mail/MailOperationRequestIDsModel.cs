namespace Protocol;

/// <summary>The field "mailId" of "mailoperate".</summary>
public sealed record MailOperationRequestIDsModel(List<string>? MailIds);
