/*
 * Gives the archive SDK tests a host, a scripted service and ways to wait for either. Connect
 * starts a user and waits for the connection, and Until and Settle run frames while real time
 * passes for the network. Rows reads the log of every user, oldest first, so tests can see what is
 * still unsent.
 */
using System.Diagnostics;

namespace Game.Tests;

/// <summary>Base of tests that run the archive SDK on a clock of its own against a scripted service.</summary>
public abstract class ArchiveSdkTest : IDisposable
{
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(30);

    /// <summary>
    /// Host and Service are initialized before this body runs, so the key of the service is already
    /// there to be set before any Init.
    /// </summary>
    protected ArchiveSdkTest()
    {
        ResourceManager.GetInstance();
        AppConfig.PublicKey = Service.PublicKey;
    }

    protected HeadlessHost Host { get; } = new() { FrameSeconds = 0.01 };

    protected ScriptedArchiveService Service { get; } = new();

    public void Dispose()
    {
        // The exceptions are copied before the host goes and asserted last, so a failure does not
        // prevent the cleanup.
        var exceptions = Host.Exceptions.ToArray();
        Host.Dispose();
        Service.Dispose();
        GC.SuppressFinalize(this);
        Assert.Empty(exceptions);
    }

    protected static void Add(string path, object? value) => KWDArchiveSDK.AddOrUpdateArchive(new KWDArchiveItem(path, value));

    /// <summary>The connection takes real time, so this gives it some with every frame.</summary>
    protected void Until(Func<bool> condition, string what)
    {
        for (var watch = Stopwatch.StartNew(); !condition();)
        {
            Assert.True(watch.Elapsed < Patience, $"Waited in vain for {what}.");
            Host.Step();
            Thread.Sleep(1);
        }
    }

    /// <summary>Gives what should not come the time to come.</summary>
    protected void Settle()
    {
        // Twenty frames of 0.01 seconds move the game clock by just 0.2 seconds, which keeps
        // timers of several seconds from firing.
        for (var frame = 0; frame < 20; frame++)
        {
            Host.Step();
            Thread.Sleep(5);
        }
    }

    protected void Connect(string user = "ann")
    {
        KWDArchiveSDK.Init(user, "phone", Service.Url, isDebug: false);
        Until(() => SendState.WsConnectSuccess, "the connection");
    }

    protected List<ArchiveLogTable> Rows()
    {
        List<ArchiveLogTable>? rows = null;
        new KWDDBStorage().TestQueryArchiveLog(null, isStartWithOldData: true, int.MaxValue, found => rows = found);
        Until(() => rows != null, "the log");
        return rows!;
    }

    protected sealed class Reader : IKWDGetArchiveListener
    {
        public List<string> Answers { get; } = [];

        /// <summary>
        /// Sorted by root, so the expected text does not depend on the order in the dictionary.
        /// </summary>
        public void OnGetArchiveSuccess(Dictionary<string, string> archive) =>
            Answers.Add(string.Join(' ', archive.OrderBy(root => root.Key).Select(root => $"{root.Key}={root.Value}")));

        public void OnGetArchiveFail(ArchiveFail archiveFail, string errorMsg) => Answers.Add($"{archiveFail}");
    }
}
