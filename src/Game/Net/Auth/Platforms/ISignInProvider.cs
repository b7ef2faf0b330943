using Protocol.@enum;

namespace ZubrTool;

/// <summary>One platform that players can sign in with. A host that has one registers it with <see cref="VuVariRUV.Register"/>.</summary>
public interface ISignInProvider
{
    LoginType Platform { get; }

    /// <summary>Calls back once, on the main thread.</summary>
    void SignIn(SignInCallback callback);

    void SignOut(Action<bool> callback);

    void Update()
    {
    }
}
