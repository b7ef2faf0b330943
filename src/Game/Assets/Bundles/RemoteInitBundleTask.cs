using System.Collections;

namespace Game.Assets;

/// <summary>Tells the <see cref="AssetManager"/> of the content server's bundles, and fetches those that are not built in.</summary>
public sealed class RemoteInitBundleTask() : BaseTask(Complete)
{
    private const string BaseSummary = "base_bundle_summary.json";
    private const float Complete = 100;
    private const float SummariesRead = 10;

    /// <summary>The bundles in use that are not built in, or not like this.</summary>
    public static List<Bundle> GetCdnBundles(Bundle[] useBundles, Bundle[] baseBundles) =>
    [
        .. useBundles.Where(bundle => Settings.IsPlainRelativePath(bundle.bundleName)
            && !baseBundles.Any(builtIn => HotfixOperation.BundleEquals(bundle, builtIn))),
    ];

    protected override IEnumerator OnExecude()
    {
        progress = 0;
        var strategy = Settings.MUST_DOWNLOAD
            ? ReadFileTask.CacheStrategy.DownloadCacheStreaming
            : ReadFileTask.CacheStrategy.CacheStreaming;
        var url = Settings.cdn_bundle_url;
        var assets = new ReadJsonFileTask<Asset[]>(strategy, url, HotfixOperation.AssetSummary, BundleOperation.Folder);
        var inUse = new ReadJsonFileTask<Bundle[]>(strategy, url, HotfixOperation.BundleSummary);
        var builtIn = new ReadJsonFileTask<Bundle[]>(ReadFileTask.CacheStrategy.Streaming, "", BaseSummary);
        for (var reading = new ParallelTaskGroup(assets, inUse, builtIn).Execude(); reading.MoveNext();)
        {
            yield return null;
        }

        progress = SummariesRead;
        isError = assets.asset == null || inUse.asset == null || builtIn.asset == null;
        if (isError)
        {
            yield break;
        }

        AssetManager.GetInstance().Init(assets.asset!, builtIn.asset!, inUse.asset!, url);
        var fetching = new SquenceTaskGroup(
            stopWhenError: true, new CacheBundleTask(url, GetCdnBundles(inUse.asset!, builtIn.asset!)), new CacheShaderTask());
        for (var steps = fetching.Execude(); steps.MoveNext();)
        {
            progress = SummariesRead + (fetching.normalProgress * (Complete - SummariesRead));
            yield return null;
        }

        progress = Complete;
        AssetLogger.Log("RemoteInitBundleTask Successed");
    }
}
