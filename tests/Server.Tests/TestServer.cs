/*
 * Runs a whole Backend inside the test process and plays two outside roles for it: the clock and
 * the platform that verifies logins. Requests go through Http straight into the Backend's handler,
 * and setting Now moves the time that the server sees. Errors logged on the way are collected and
 * fail the test on disposal.
 */
using Protocol.@enum;
using Server.Accounts;
using Server.Http;

namespace Server.Tests;

/// <summary>A server of one's own, with a clock that can be moved and platforms that accept the token "valid".</summary>
public sealed class TestServer : TimeProvider, IIdentityVerifier, IDisposable
{
    public const string Secret = "shared secret";

    private readonly List<string> _errors = [];

    public TestServer(string database = ServerOptions.InMemory, string? content = null, int robotSeed = 1)
    {
        // Now already has its value here, since property initializers run before the constructor's
        // body. Players sign with Secret, the second in the list.
        Backend = new Backend(new ServerOptions
        {
            DatabasePath = database,
            SigningSecrets = ["another secret", Secret],
            ContentFolder = content,
            RobotSeed = robotSeed,
            Clock = this,
            IdentityVerifier = this,
            LogError = _errors.Add,
        });
        Http = new HttpClient(new InProcessHandler(Backend)) { BaseAddress = new Uri("http://server.test") };
    }

    public Backend Backend { get; }

    public HttpClient Http { get; }

    /// <summary>
    /// A Wednesday, at ten in the morning UTC; tests that depend on the weekday or on midnight
    /// count from here.
    /// </summary>
    public DateTimeOffset Now { get; set; } = new(2026, 3, 4, 10, 0, 0, TimeSpan.Zero);

    public override DateTimeOffset GetUtcNow() => Now;

    public bool Verify(LoginType platform, string platformUserId, string token) => token == "valid";

    public Task<SimulatedPlayer> Join(string device) => SimulatedPlayer.LogIn(Http, Secret, device);

    public void Dispose()
    {
        Backend.Dispose();
        Assert.True(_errors.Count == 0, string.Join('\n', _errors.Distinct()));
    }
}
