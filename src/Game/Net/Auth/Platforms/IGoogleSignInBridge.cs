namespace ZubrTool;

/// <summary>The host's own Google sign-in code; its callbacks come on the main thread.</summary>
public interface IGoogleSignInBridge
{
    /// <summary>Answers once with a JSON object of "code" (0 for success), "msg", "uid", "token" and "head".</summary>
    void SignIn(Action<string> done);

    /// <summary>Its end is told to the game's root, by GoogleLogoutCallBack.</summary>
    void Logout();
}
