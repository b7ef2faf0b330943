namespace Protocol;

/// <summary>What a chat message's parameters may say of it.</summary>
public static class ChatParameters
{
    /// <summary>The content is a text key, which everybody reads in their own language. Only the server can say so.</summary>
    public const string TextKey = "textKey";
}
