/*
 * Checks how assets are found in bundles, loaded with what they depend on, and let go.
 * BundleServer writes the bundles, AssetManager.Init takes the lists that say where each asset
 * lies, and BundledAssetProvider then loads by name. Init must come before the first request. Play
 * steps the host and the provider together, as waiting loads and the release after five seconds
 * both need its Update.
 */
namespace Game.Tests;

public sealed class BundleTests : IDisposable
{
    private readonly HeadlessHost _host = new();
    private readonly AssetManager _manager = AssetManager.GetInstance();
    private readonly BundledAssetProvider _provider = new();
    private readonly BundleServer _server;

    /// <summary>
    /// A field initializer cannot use another instance field, so the server is made here from the
    /// host's folder.
    /// </summary>
    public BundleTests() => _server = new BundleServer(_host.DataFolder);

    public void Dispose() => _host.Dispose();

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AnAssetBringsInWhatItNeedsAndLetsGoOfIt(bool sync)
    {
        _server.Publish("top", "ui/page.txt", "page", null, "left", "right");
        _server.Publish("sides", "ui/left.txt", "left", null, "shared");
        // Closes a circle: the page needs right, and right needs the page. Loading must still end,
        // and the circle must not keep the page alive once its user is gone.
        _server.Publish("others", "ui/right.txt", "right", null, "shared", "page");
        _server.Publish("ground", "ui/shared.txt", "shared");
        _manager.Init(_server.Assets, [], _server.InUse, _server.Address);

        var page = _provider.Provide<string>("page", sync);
        Assert.Equal(sync, page.isDone);
        Play(0.5);
        var shared = page.dependences[0].dependences[0];
        Assert.Same(shared, page.dependences[1].dependences[0]);
        Assert.Equal(("page", "shared"), (page.asset, shared.asset));

        // Takes a hold of its own on the shared asset, which therefore outlives the page that
        // brought it in.
        Assert.Same(shared, _provider.Provide<string>("shared", sync));
        page.Dispose();
        Play(5.1);
        Assert.Equal((null, "shared"), (page.asset, shared.asset));

        shared.Dispose();
        Play(5.1);
        Assert.Null(shared.asset);
    }

    /// <summary>
    /// Equal copies need no hotfix. If they differ, the server's counts, and if it is out of reach
    /// the built-in one steps in, or null where there is none. UseHotfix goes by the lists, so it
    /// stays true even when the server cannot be reached.
    /// </summary>
    [Theory]
    [InlineData("same", "same", true, "same", false)]
    [InlineData("new", "old", true, "new", true)]
    [InlineData("new", "old", false, "old", true)]
    [InlineData("new", null, false, null, true)]
    public void TheServersBundleCountsUnlessItIsBuiltInOrOutOfReach(
        string published, string? builtIn, bool reachable, string? loaded, bool usesHotfix)
    {
        _server.Publish("texts", "greeting.txt", published, builtIn);
        _manager.Init(_server.Assets, _server.BuiltIn, _server.InUse, reachable ? _server.Address : _server.Address + "/gone");

        Assert.Equal(usesHotfix, _manager.UseHotfix("greeting"));
        Assert.Equal(loaded, _provider.Provide<string>("greeting", sync: true).asset);

        // A second Init without the server's list replaces the first, so nothing counts as a
        // hotfix any more.
        _manager.Init(_server.Assets, _server.BuiltIn);
        Assert.False(_manager.UseHotfix("greeting"));
    }

    [Fact]
    public void ASummaryCannotNameABundleOutsideTheFolder()
    {
        _server.Publish("texts", "greeting.txt", "hello", "hello");
        const string stray = "../AssetBundles/texts";
        // The copy changes only the name and keeps the checksum and hash of a real bundle, so the
        // path is what gets it refused.
        _manager.Init([new Asset("greeting.txt", stray, null, null)], [_server.BuiltIn[0] with { bundleName = stray }]);

        Assert.Null(_provider.Provide<string>("greeting", sync: true).asset);
        Assert.Contains(_host.Logged, entry => entry.Text.Contains("outside"));
    }

    [Fact]
    public void ADrawingThatIsNotPackedComesFromItsBundle()
    {
        var facade = ResourceFacade.GetInstance();
        Assert.Null(Art.Find("late-drawing"));
        _server.Publish("art", "late-drawing.art", (Art.FindDrawing("icon-gold")! with { Name = "late-drawing" }).ToBytes());
        _manager.Init(_server.Assets, [], _server.InUse, _server.Address);

        Assert.True(_host.RunUntil(
            () =>
            {
                facade.Update();
                // Find answers null at once while the drawing is missing, so it is asked again
                // after each update until the bundle has been read.
                return Art.Find("late-drawing") != null;
            },
            3));
    }

    private void Play(double seconds)
    {
        for (var end = Time.RealTime + seconds - 1e-6; Time.RealTime < end;)
        {
            _host.Step();
            // The test has its own provider, so it must update that one itself.
            _provider.Update();
        }
    }
}
