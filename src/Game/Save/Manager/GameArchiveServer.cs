/// <summary>So far nobody can log in, so every request fails.</summary>
public sealed class GameArchiveServer : IArchiveServer
{
    public string UserID => "";

    public string Country => "";

    public void Post(string api, Dictionary<string, string> fields, Action<string?> onReply) => Stage.Post(() => onReply(null));
}
