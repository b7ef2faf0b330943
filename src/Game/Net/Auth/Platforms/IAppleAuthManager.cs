namespace ZubrTool;

/// <summary>What the game needs of Sign in with Apple; its callbacks come from inside <see cref="Update"/>.</summary>
public interface IAppleAuthManager
{
    /// <summary>Answers whether the user's credential is still authorized, or null when the query failed.</summary>
    void IsAuthorized(string userId, Action<bool?> done);

    /// <summary>Answers with null when there is no Apple ID credential to reuse.</summary>
    void QuickLogin(Action<(string UserId, string Token)?> done);

    /// <summary>Shows the Apple ID sheet, asking for name and e-mail address.</summary>
    void LoginWithAppleId(Action<(string UserId, string Token)> done, Action<string> failed);

    void Update();
}
