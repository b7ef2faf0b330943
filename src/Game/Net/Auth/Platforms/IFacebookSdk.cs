namespace ZubrTool;

/// <summary>What the game needs of the Facebook SDK; its callbacks come on the main thread.</summary>
public interface IFacebookSdk
{
    /// <summary>The logged-in user, or null.</summary>
    (string UserId, string Token)? CurrentUser { get; }

    /// <summary>The user of a limited login, with their authentication token and picture, or null.</summary>
    (string UserId, string Token, string ImageUrl)? LimitedUser { get; }

    /// <summary>Initialises the SDK if need be and activates the app.</summary>
    void Activate();

    /// <summary>Shows the login sheet; after a success <see cref="CurrentUser"/> is set.</summary>
    void LogIn(IReadOnlyList<string> permissions, Action<QVAuthError> done);

    /// <summary>The same without tracking; after a success <see cref="LimitedUser"/> is set.</summary>
    void LogInLimited(IReadOnlyList<string> permissions, string nonce, Action<QVAuthError> done);

    void LogOut();

    /// <summary>A Graph API GET; answers with the JSON reply, or null after an error.</summary>
    void Query(string path, Action<string?> done);
}
