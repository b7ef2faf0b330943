/*
 * Runs the game's update against a folder on disk that plays the content server, then checks what
 * reaches the cache. The constructor points both addresses at that folder and leaves a version
 * file there; Publish adds a file and rewrites the summary that lists it. Update drives a whole
 * TaskOperation through the headless host and hands back its pass, whose size, progress and error
 * flag the tests read. Other tests call DownloadAllCsv, ReadFileTask or the patch loader directly.
 * Settings and GameConstants are static, so what a test sets there holds for each later call in
 * it.
 */
using System.Collections;
using GameUtil.Script;
using Newtonsoft.Json;

namespace Game.Tests;

public sealed class HotUpdateTests : IDisposable
{
    private readonly HeadlessHost _host = new();
    private readonly List<RawAsset> _published = [];

    public HotUpdateTests()
    {
        // Both addresses are a plain folder path, so a test changes what the server offers by
        // writing or deleting files there.
        Settings.cdn_streaming_url = Settings.cdn_resources_version_url = Server;
        Write(Path.Combine(Server, Settings.VersionFile), JsonConvert.SerializeObject(new ResourcesVersion(ClientVersion, 4)));
    }

    private static string ClientVersion => GameVersion.GetInstance().ClientVersion;

    private string Server => Path.Combine(_host.DataFolder, "cdn", "files");

    public void Dispose() => _host.Dispose();

    [Fact]
    public void TheFirstStartFetchesWhatDiffers_LaterOnesOnlyWhatIsMissing()
    {
        Publish("tables/a.csv", "new");
        Publish("b.bytes", "same");
        Write(Cached("tables/a.csv"), "old");
        Write(Cached("b.bytes"), "same");

        // Just a.csv differs from its published digest, so the size to fetch is the 3 characters
        // of "new"; b.bytes already matches and its 4 do not count.
        Assert.Equal(3, Update().TotalNeedDownloadSize);
        Assert.Equal("new", File.ReadAllText(Cached("tables/a.csv")));
        Assert.Equal(4, GameVersion.GetInstance().ResourcesVersionController.ResourceVersionInfo!.Value);

        Settings.MUST_DOWNLOAD = false;
        // With the content address leading nowhere, a progress of 1 shows that this start is
        // satisfied with the files it already has.
        Settings.cdn_streaming_url = Path.Combine(Server, "unreachable");
        Assert.Equal(1, Update().progress);

        Settings.cdn_streaming_url = Server;
        File.Delete(Cached("b.bytes"));
        // The published version is still 4, yet the deleted b.bytes is noticed, and its 4 bytes
        // are all there is to fetch.
        Assert.Equal(4, Update().TotalNeedDownloadSize);
    }

    [Fact]
    public void WithUpgradesSwitchedOffNothingIsFetched()
    {
        Publish("a.csv", "new");
        var target = Cached("a.csv");
        GameConstants.OpenUpgrade = false;

        // Each Update call is a run of its own, so the values come from two starts that both had
        // nothing to do.
        Assert.Equal((1, 0), (Update().progress, Update().TotalNeedDownloadSize));
        Assert.False(File.Exists(target));
    }

    [Fact]
    public void ADamagedDownloadLeavesTheOldFileAndIsFetchedAgain()
    {
        Publish("a.csv", "new");
        Publish("b.csv", "fine");
        Write(Cached("a.csv"), "old");
        // "nxw" is as long as the published "new", so the size cannot give the damage away; the
        // digest has to.
        Write(Path.Combine(Server, "a.csv"), "nxw");
        var update = Routine.Start(new TaskOperation().Start());

        // After this time the update is still trying: the damaged a.csv has not replaced "old",
        // while b.csv has arrived regardless.
        _host.Advance(3);
        Assert.Equal((false, "old", "fine"), (update.IsDone, File.ReadAllText(Cached("a.csv")), File.ReadAllText(Cached("b.csv"))));

        // Once the server's copy is right again, the same running operation must finish without
        // being started anew.
        Write(Path.Combine(Server, "a.csv"), "new");
        Assert.True(_host.RunUntil(() => update.IsDone, 3));
        Assert.Equal("new", File.ReadAllText(Cached("a.csv")));
    }

    [Theory]
    [InlineData("../escape.txt")]
    [InlineData("tables/../../escape.txt")]
    [InlineData("..\\escape.txt")]
    [InlineData("{0}/cdn/escape.txt")]
    public void ASummaryCannotWriteOutsideTheCache(string path)
    {
        // Puts the data folder into the last case, which makes it an absolute path; Path.Combine
        // then drops the server folder in front of it. The other cases hold no placeholder and
        // pass unchanged.
        path = string.Format(path, _host.DataFolder);
        Publish(path, "evil");
        var pass = new HotfixProcessTask();

        Run(pass.DownloadAllCsv([new(_published[0])]));

        Assert.True(pass.isError);
        // The check is stricter than looking for the escaped file: not even the cache folder may
        // have been created for it.
        Assert.False(Directory.Exists(Path.Combine(_host.DataFolder, Settings.DATA_CACHE)));
    }

    [Fact]
    public void WithoutTheVersionFileTheGameStartsButChecksAgainNextTime()
    {
        Publish("a.csv", "new");
        File.Delete(Path.Combine(Server, Settings.VersionFile));

        Assert.False(Update().isError);
        // A start without version information counts as no error, but the completion mark has to
        // stay at 0, or the next start would take the update for finished.
        Assert.Equal(0, Preferences.GetInt(HotfixProcessTask.CompletionKey));
    }

    [Theory]
    [InlineData("<html>Please sign in</html>")]
    [InlineData("")]
    public void AVersionFileThatIsNoneLeavesTheGoodOne(string answer)
    {
        Publish("a.csv", "new");
        Update();
        var good = File.ReadAllText(Settings.GetPersistentVersiongFilePath());
        // The first Update has stored a good version file. The server now answers with text that
        // is no version, which must neither fail the start nor replace that file.
        Write(Path.Combine(Server, Settings.VersionFile), answer);

        Assert.False(Update().isError);
        Assert.Equal(good, File.ReadAllText(Settings.GetPersistentVersiongFilePath()));
    }

    /// <summary>
    /// Twelve files wait in each case. Eight of 100 bytes go out together, so their number is
    /// limited as well as their size; three of 6 MiB make 18 MiB; one of 40 MiB still goes out
    /// alone, so a huge file cannot block the queue forever.
    /// </summary>
    [Theory]
    [InlineData(100, 8)]
    [InlineData(6 << 20, 3)]
    [InlineData(40 << 20, 1)]
    public void LargeFilesAreHeldBackByTheBudget(long size, int atOnce)
    {
        // The requests are left without an answer, so none finishes and makes room for another;
        // the count is what was let out at once.
        using var network = new TestNetwork { Overrides = { ["file"] = TestNetwork.Silence } };
        Settings.cdn_streaming_url = "http://content.invalid";
        var items = Enumerable.Range(0, 12).Select(i => new HotfixProcessTask.HotfixItem(new RawAsset("file", "0", size, $"{i}/file")));

        Routine.Start(new HotfixProcessTask().DownloadAllCsv([.. items]));
        _host.Step(6);

        Assert.Equal(atOnce, network.Requests.Count);
    }

    /// <summary>
    /// All three sources hold different text, so the text read tells which one was used. In the
    /// second case the cache fails the digest of "server", and the download replaces it; in the
    /// third the server and the cache both fail, and the cached file stays as it was.
    /// </summary>
    [Theory]
    [InlineData(ReadFileTask.CacheStrategy.CacheDownloadStreaming, null, "cache", "cache")]
    [InlineData(ReadFileTask.CacheStrategy.CacheDownloadStreaming, "server", "server", "server")]
    [InlineData(ReadFileTask.CacheStrategy.DownloadCacheStreaming, "built in", "built in", "cache")]
    [InlineData(ReadFileTask.CacheStrategy.Streaming, null, "built in", "cache")]
    public void AFileComesFromTheFirstSourceThatHasTheRightOne(ReadFileTask.CacheStrategy strategy, string? wanted, string read,
        string cached)
    {
        Settings.PATH_STREAMING = Path.Combine(_host.DataFolder, "built-in");
        Write(ReadFileTask.GetLocalPath("f"), "cache");
        Write(Path.Combine(Server, "f"), "server");
        Write(Settings.GetBuildInAssetPath("f"), "built in");
        var task = new ReadFileTask(strategy, Server, "f", hash: wanted == null ? "" : Digest(wanted));

        // The empty group behind the real one must end by itself, or the sequence would never
        // finish and Run would fail.
        Run(new SquenceTaskGroup(stopWhenError: true, new ParallelTaskGroup(task), new ParallelTaskGroup()).Execude());

        Assert.Equal((true, read, cached), (task.isDone, task.text, File.ReadAllText(task.local)));
    }

    [Theory]
    [InlineData(false, "formal", "formal")]
    [InlineData(false, "tampered", null)]
    [InlineData(true, "formal", "test")]
    public void OnlyAVouchedForPatchIsLoaded(bool debug, string onDevice, string? loaded)
    {
        var runtime = new RecordingRuntime();
        var patches = HotFixScriptManager.Instance;
        Publish(patches.GetHotFixFileName(), "formal");
        Update();
        // Written after the update, so "tampered" no longer fits the digest that was published for
        // "formal" and nothing may be loaded.
        Write(Cached(patches.GetHotFixFileName()), onDevice);
        Write(Cached(HotFixScriptManager.TestPatchName), "test");
        // An outdated patch is cleared away in a normal run but kept in debug mode, where the test
        // patch is loaded instead; hence the file's existence is compared with debug.
        Write(ReadFileTask.GetLocalPath("Game.0.0.1.android.ab"), "outdated");
        (patches.Runtime, patches.NeedLoadHotFix, GameConstants.DEBUG_MODEL) = (runtime, true, debug);

        patches.LoadHotFixData();

        Assert.Equal((loaded, debug), (runtime.Loaded, File.Exists(ReadFileTask.GetLocalPath("Game.0.0.1.android.ab"))));
    }

    private static string Cached(string path) => Settings.GetPersistentAssetPath(path);

    private static string Digest(string text) => AssetUtils.GetMD5(AssetUtils.utf8.GetBytes(text));

    private static void Write(string path, string text)
    {
        // File.WriteAllText does not create folders, so they are made first; GetFullPath resolves
        // any ".." before the folder is taken.
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        File.WriteAllText(path, text);
    }

    /// <summary>
    /// The summary is written again in full after each file and lists all files published so far.
    /// The size is text.Length, which equals the bytes on disk just for ASCII text.
    /// </summary>
    private void Publish(string path, string text)
    {
        Write(Path.Combine(Server, path), text);
        _published.Add(new RawAsset(Path.GetFileName(path), Digest(text), text.Length, path));
        Write(Path.Combine(Server, Settings.SummaryFile), JsonConvert.SerializeObject(_published));
    }

    private HotfixProcessTask Update()
    {
        var operation = new TaskOperation();
        Run(operation.Start());
        return operation.Pass;
    }

    /// <summary>
    /// Fails the test if the steps have not ended within the time limit of 3, so a routine that
    /// hangs cannot stall the run.
    /// </summary>
    private void Run(IEnumerator steps)
    {
        var routine = Routine.Start(steps);
        Assert.True(_host.RunUntil(() => routine.IsDone, 3));
    }

    private sealed class RecordingRuntime : IPatchRuntime
    {
        public string? Loaded { get; private set; }

        public void Load(Stream patch) => Loaded = new StreamReader(patch).ReadToEnd();
    }
}
