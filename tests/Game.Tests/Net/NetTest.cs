using Protocol.@enum;
using ZubrTool;

namespace Game.Tests;

/// <summary>Base of tests that talk to the server without booting the game.</summary>
public abstract class NetTest : IDisposable
{
    protected NetTest()
    {
        Network = new TestNetwork();
        ResourceManager.GetInstance();
    }

    protected HeadlessHost Host { get; } = new();

    protected TestNetwork Network { get; }

    protected static AccountSDKProxy Account => AccountSDKProxy.GetInstance();

    protected static VuVariRUV Auth => VuVariRUV.Instance;

    public void Dispose()
    {
        var exceptions = Host.Exceptions.ToArray();
        Network.Dispose();
        Host.Dispose();
        GC.SuppressFinalize(this);
        Assert.Empty(exceptions);
    }

    /// <summary>Starts something, plays until it answers and a little longer, and returns its one answer.</summary>
    protected T AnswerOf<T>(Action<Action<T>> start)
    {
        var answers = new List<T>();
        start(answers.Add);
        Host.RunUntil(() => answers.Count > 0, limitSeconds: 200);
        Host.Advance(1.1);
        return Assert.Single(answers);
    }

    protected QVAuthError LogIn(LoginType type = LoginType.Guest, string debugId = "") =>
        AnswerOf<QVAuthError>(answer => Account.Login(type, (_, error) => answer(error), debugId));
}
