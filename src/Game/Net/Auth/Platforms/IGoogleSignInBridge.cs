namespace ZubrTool;

/// <summary>The host's own Google sign-in code; its callbacks come on the main thread.</summary>
public interface IGoogleSignInBridge
{
    /// <summary>Answers once with a JSON object of "code" (0 for success), "msg", "uid", "token" and "head".</summary>
    void SignIn(Action<string> done);

    void Logout(Action<bool> done);
}
