/*
 * Checks the tasks that bring game content up to date before the game begins: files fetched by
 * their summary, asset bundles, shared shaders and template trees. Folders below the host's data
 * folder stand for server and cache; Publish fills them and Cached reads the result back as text.
 * Run drives a task's steps as a routine while it updates the resource facade, and Update does so
 * for the streaming task. The settings are static, so a test sets them before its task starts.
 */
using System.Collections;
using Newtonsoft.Json;

namespace Game.Tests;

public sealed class BundleModeTests : IDisposable
{
    // Not static: that would be read at its first use, when a test has already pointed the game elsewhere.
    private readonly string _content = GameContent.Root;

    private readonly HeadlessHost _host = new();

    private string Server => Path.Combine(_host.DataFolder, "server");

    private string Cache => Path.Combine(_host.DataFolder, Settings.DATA_CACHE);

    /// <summary>
    /// The content root is static and would otherwise still point into this test's folder when the
    /// next test runs.
    /// </summary>
    public void Dispose()
    {
        GameContent.Root = _content;
        _host.Dispose();
    }

    [Fact]
    public void OnlyChangedFilesAreFetched_AndSavedWithTheSummary()
    {
        Publish(Cache, "a=old b=same");
        Publish(Server, "a=new b=same c=more");
        // The summary still lists b, with the hash that the cache has. The update can succeed only
        // if it never asks for the file.
        File.Delete(Path.Combine(Server, "b"));

        Assert.False(Update().isError);
        Assert.Equal("a=new b=same c=more", Cached());
        Assert.Equal(SummaryIn(Server), SummaryIn(Cache));

        // Without an address nothing can be fetched, which is no error as long as the download is
        // optional.
        Settings.cdn_streaming_url = "";
        Assert.False(Update(mustDownload: false).isError);
    }

    /// <summary>
    /// Each row pairs a good file with one that is not there, one whose content does not match its
    /// hash, or one whose name leaves the folder. The cache keeps "a=old", so files are saved only
    /// after all of them have passed.
    /// </summary>
    [Theory]
    [InlineData("a=new b=missing")]
    [InlineData("a=new b=damaged")]
    [InlineData("a=new ../b=evil")]
    public void WithOneBadFileNothingIsSaved(string files)
    {
        Publish(Cache, "a=old");
        Publish(Server, files);

        Assert.True(Update().isError);
        Assert.Equal("a=old", Cached());
    }

    [Fact]
    public void AFailedCheckIsRepeatedAfterAPause_AndThenTheVersionIsShown()
    {
        List<string> versions = [];
        MSG_UI_NOTIFY_VESION_NUMBER.Listen(SingletonManager.GameScope, versions.Add);
        (Settings.MUST_DOWNLOAD, Settings.cdn_streaming_url, Settings.cdn_resources_version_url) = (true, Server, Server);
        var group = new HotfixTaskGroup();
        var running = Routine.Start(group.Execude());
        _host.Advance(2);
        // The server folder does not exist yet, so each attempt fails. Two to four within 2
        // seconds show that the check is repeated, but with a pause and not in each frame.
        Assert.InRange(_host.Logged.Count(entry => entry.Text.StartsWith("Download ")), 2, 4);

        // The running group has to notice these files by itself; it is not started again.
        Publish(Server, "a=new");
        var version = new ResourcesVersion(GameVersion.GetInstance().ClientVersion, 7);
        File.WriteAllText(Path.Combine(Server, Settings.VersionFile), JsonConvert.SerializeObject(version));
        Assert.True(_host.RunUntil(() => running.IsDone, 3));

        Assert.Equal((1, "a=new"), (group.progress, Cached()));
        Assert.Equal(GameVersion.GetInstance().CompleteFullVersion, Assert.Single(versions));
        Assert.Equal(7, GameVersion.GetInstance().ResourcesVersionController.ResourceVersionInfo?.Value);
    }

    [Fact]
    public void ChangedBundlesWaitInTheCacheAndTheSharedShadersAreKnown()
    {
        var server = new BundleServer(_host.DataFolder);
        // The two copies differ, so the server's is fetched and "night" becomes known. The texts
        // are the same in both places, which is why just one file ends up in the cache.
        server.Publish("all_shaders", "all.shader", "shader night", "shader day");
        server.Publish("texts", "greeting.txt", "hello", "hello");
        server.WriteSummaries();
        Settings.MUST_DOWNLOAD = true;
        var task = new RemoteInitBundleTask();
        Run(task.Execude());

        Assert.Equal((false, 100, true), (task.isError, task.progress, Shader.Find("night") != null));
        Assert.Single(Directory.GetFiles(Device.Current.CacheFolder, "*", SearchOption.AllDirectories));

        Run(HotfixOperation.Start());
        var again = new CacheShaderTask();
        Run(again.Execude());
        Assert.False(again.isError);

        // Goes back to the built-in bundles, whose copy of the shared shaders is the one that
        // holds "day".
        Run(HotfixOperation.InitWithStreamingBundle());
        Assert.NotNull(Shader.Find("day"));
    }

    [Fact]
    public void WithoutSummariesTheBundleModeDoesNotBegin()
    {
        // The constructor only points the settings at two folders. No summary is written, so both
        // tasks must end with an error and leave the manager uninitialized.
        _ = new BundleServer(_host.DataFolder);
        BaseTask[] tasks = [new LocalInitBundleTask(), new RemoteInitBundleTask()];
        Run(new ParallelTaskGroup(tasks).Execude());

        Assert.All(tasks, task => Assert.True(task.isError));
        Assert.False(AssetManager.GetInstance().IsInited);
    }

    /// <summary>
    /// The built-in bundle is "one" with 7 and "0". Another checksum, another hash or an unknown
    /// name means a fetch; a name with a path in it is left out although it is not built in. The
    /// last argument differs in each row and does not count.
    /// </summary>
    [Theory]
    [InlineData("one", 7u, "0", false)]
    [InlineData("one", 8u, "0", true)]
    [InlineData("one", 7u, "1", true)]
    [InlineData("two", 7u, "0", true)]
    [InlineData("../one", 7u, "0", false)]
    public void OnlyBundlesThatAreNotBuiltInLikeThisAreFetched(string name, uint crc, string hash, bool fetched) =>
        Assert.Equal(fetched, RemoteInitBundleTask.GetCdnBundles([new(name, crc, hash, "x")], [new("one", 7, "0", "y")]).Count == 1);

    [Fact]
    public void ThePreloadReadsTheTreesOfTheTemplates()
    {
        _ = ResourceManager.GetInstance();
        GameContent.Root = _host.DataFolder;
        // The block closes the file before the preload opens it.
        using (var file = new BinaryWriter(File.Create(GameContent.PathOf("prefabtree.bytes"))))
        {
            file.Write(1);
            file.Write("figures/hero-rumbo.art");
            // Two names and one edge follow, and the edge from 0 to 1 hangs the hat under the
            // hero.
            file.Write(2);
            file.Write(1);
            file.Write("hero-rumbo");
            file.Write("hat");
            file.Write(0);
            file.Write(1);
        }

        Run(new PreloadGroup().Execude());
        Assert.NotNull(AgoManager.GetInstance().Create("hero-rumbo", null, null).transform.GetChild("hat"));
    }

    private static string SummaryIn(string folder) => File.ReadAllText(Path.Combine(folder, Settings.SummaryFile));

    /// <summary>Writes files and their summary. A "missing" one is only listed, and a "damaged" one has another content.</summary>
    private static void Publish(string folder, string files)
    {
        Directory.CreateDirectory(folder);
        List<RawAsset> summary = [];
        foreach (var file in files.Split(' ').Select(file => file.Split('=')))
        {
            var (name, text) = (file[0], file[1]);
            // The hash is always that of the listed text, so a damaged file, which holds "?",
            // cannot match. Length counts characters and equals the size in bytes only for ASCII,
            // so keep the texts plain.
            summary.Add(new RawAsset(name, AssetUtils.GetMD5(AssetUtils.utf8.GetBytes(text)), text.Length, name));
            if (text != "missing")
            {
                File.WriteAllText(Path.Combine(folder, name), text == "damaged" ? "?" : text);
            }
        }

        File.WriteAllText(Path.Combine(folder, Settings.SummaryFile), JsonConvert.SerializeObject(summary));
    }

    /// <summary>
    /// Gives text such as "a=old b=same", sorted so that it can be compared. Files with an
    /// extension are skipped, which leaves the summary out, so published names must have none.
    /// </summary>
    private string Cached() => string.Join(' ', Directory.GetFiles(Cache).Where(file => Path.GetExtension(file) == "").Order()
        .Select(file => $"{Path.GetFileName(file)}={File.ReadAllText(file)}"));

    private RemoteInitStreamingTask Update(bool mustDownload = true)
    {
        Settings.MUST_DOWNLOAD = mustDownload;
        Settings.cdn_streaming_url = Server;
        var task = new RemoteInitStreamingTask(100);
        Run(task.Execude());
        // Checked for failed updates as well: progress reaches its end either way, and only
        // isError tells them apart.
        Assert.Equal(100, task.progress);
        return task;
    }

    private void Run(IEnumerator steps)
    {
        var routine = Routine.Start(steps);
        // The facade is updated within the condition because loads wait for it. A routine that
        // never ends fails here instead of hanging the test.
        Assert.True(_host.RunUntil(
            () =>
            {
                ResourceFacade.GetInstance().Update();
                return routine.IsDone;
            },
            3));
    }
}
