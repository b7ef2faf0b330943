namespace Game.Save;

/// <summary>Why the cloud-save SDK could not fetch an archive.</summary>
public enum ArchiveFail
{
    ServerError = 0,
    WebSocketClose = 1,
    WebSocketError = 2,
    ParameterError = 3,
    UnknownError = 4,
}
