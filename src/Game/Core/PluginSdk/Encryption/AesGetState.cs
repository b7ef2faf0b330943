namespace VURUD.Plugin.Encrypt;

/// <summary>How the exchange of the session key stands.</summary>
public enum AesGetState
{
    none = 0,

    /// <summary>The last exchange failed, and the next one is due in a moment.</summary>
    idle = 1,
    running = 2,
    completed = 3,
}
