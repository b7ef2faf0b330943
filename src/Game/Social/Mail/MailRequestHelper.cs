namespace Game.Social;

/// <summary>How the mail box talks to the server.</summary>
public static class MailRequestHelper
{
    public const string RequestListKey = "mailinfo";
    public const string RequestMailOperationKey = "mailoperate";

    public static (string, object)[] FieldsOf(RequestMailOperationType type, List<string> ids) =>
        [("type", (int)type), ("mailId", new MailOperationRequestIDsModel(ids))];
}
