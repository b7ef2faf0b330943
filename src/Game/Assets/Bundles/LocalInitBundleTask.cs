using System.Collections;

namespace Game.Assets;

/// <summary>Tells the <see cref="AssetManager"/> of the built-in bundles.</summary>
public sealed class LocalInitBundleTask : BaseTask
{
    protected override IEnumerator OnExecude()
    {
        const ReadFileTask.CacheStrategy strategy = ReadFileTask.CacheStrategy.Streaming;
        var url = Settings.cdn_bundle_url;
        var assets = new ReadJsonFileTask<Asset[]>(strategy, url, HotfixOperation.AssetSummary, BundleOperation.Folder);
        var bundles = new ReadJsonFileTask<Bundle[]>(strategy, url, HotfixOperation.BundleSummary, BundleOperation.Folder);
        for (var reading = new ParallelTaskGroup(assets, bundles).Execude(); reading.MoveNext();)
        {
            yield return null;
        }

        isError = assets.asset == null || bundles.asset == null;
        if (!isError)
        {
            AssetManager.GetInstance().Init(assets.asset!, bundles.asset!);
        }
    }
}
