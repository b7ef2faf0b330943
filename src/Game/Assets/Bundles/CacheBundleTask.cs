using System.Collections;

namespace Game.Assets;

/// <summary>Puts bundles into the device's cache, one after the other. What cannot be fetched now is fetched when it is needed.</summary>
public sealed class CacheBundleTask(string useHotfixUrl, List<Bundle> cdnBundles) : BaseTask(ProgressPerBundle * cdnBundles.Count)
{
    private const int ProgressPerBundle = 10;

    protected override IEnumerator OnExecude()
    {
        AssetLogger.LogFormat("cdn bundle count {0}", cdnBundles.Count);
        progress = 0;
        foreach (var bundle in cdnBundles)
        {
            using var request = BundleOperation.Fetch(bundle, useHotfixUrl);
            while (!request.IsDone)
            {
                yield return null;
            }

            progress += ProgressPerBundle;
        }
    }
}
