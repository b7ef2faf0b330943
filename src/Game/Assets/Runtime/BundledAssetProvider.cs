/*
 * Links an asset to its dependences, holds them together and reads each from its bundle. Provide
 * finds or creates the operations, links them and then raises their counts. Without sync, Load
 * does the rest step by step as AssetProvider.Update runs; with sync, FindOrAdd finishes the
 * bundles and the reading on the spot. An operation counts once on its bundle, from FindOrAdd
 * until Destroy.
 */
using System.Collections;

namespace Game.Assets;

/// <summary>Loads assets from bundles, together with all that they depend on.</summary>
public sealed class BundledAssetProvider : AssetProvider
{
    private readonly BundleProvider _bundleProvider = new();

    public override AssetOperation Provide<T>(string path, bool sync)
    {
        var root = FindOrAdd<T>(path, sync);
        var waiting = new Queue<AssetOperation>([root]);
        while (waiting.TryDequeue(out var operation))
        {
            var names = AssetManager.GetInstance().GetAsset(operation.path)?.dependences ?? [];
            // Already linked, or nothing to link. This also ends cycles: if A needs B and B needs
            // A, A comes up again with 1 of 1 linked and is passed over.
            if (operation.dependences.Count >= names.Length)
            {
                continue;
            }

            operation.dependences.Clear();
            foreach (var name in names)
            {
                var needed = FindOrAdd<object>(name, sync);
                operation.dependences.Add(needed);
                waiting.Enqueue(needed);
            }
        }

        // Holding comes last because the walk follows the dependences lists that are filled above.
        AssetUtils.ExecudeScrupleCycle(root, Hold);
        return root;
    }

    protected override void Destroy(AssetOperation operation)
    {
        _bundleProvider.ReleaseBundle(operation.bundleName);
        base.Destroy(operation);
    }

    // What one file holds is loaded together, so there is one operation for it whatever is wanted of it.
    private AssetOperation FindOrAdd<T>(string path, bool sync) where T : class
    {
        if (Find(path, typeof(object)) is not { } operation)
        {
            operation = Add(path, typeof(object), AssetManager.GetInstance().GetAsset(path)?.bundleName ?? "");
            operation.Begin(Load<T>(operation));
            _bundleProvider.ProvideBundle(operation.bundleName).RefCount++;
        }

        if (sync && !operation.isDone)
        {
            // FileOf picks up the bundle at the moment it is called, so the bundles have to be
            // finished before.
            BundlesOf(operation).ForEach(bundle => bundle.Finish());
            Finish<T>(operation, FileOf(operation)());
        }

        return operation;
    }

    private IEnumerator Load<T>(AssetOperation operation) where T : class
    {
        foreach (var bundle in BundlesOf(operation))
        {
            while (bundle.Step())
            {
                yield return null;
            }
        }

        // It may be wanted again before it is forgotten.
        while (!operation.IsHeld)
        {
            yield return null;
        }

        // A sync request may finish the operation during the reading; AssetProvider.Finish then
        // ignores the late result.
        var reading = Background.Run(FileOf(operation));
        while (!reading.IsCompleted)
        {
            yield return null;
        }

        Finish<T>(operation, reading.Result);
    }

    private List<BundleOperation> BundlesOf(AssetOperation operation)
    {
        var manager = AssetManager.GetInstance();
        return manager.GetAsset(operation.path) is { } asset
            ? manager.GetDependenceBundleRecursively(asset).ConvertAll(_bundleProvider.ProvideBundle)
            : [];
    }

    // The reading itself may happen on another thread.
    private Func<object[]> FileOf(AssetOperation operation)
    {
        var bundle = _bundleProvider.ProvideBundle(operation.bundleName).bundle;
        var path = AssetManager.GetInstance().GetLoadPath(operation.path);
        return () => bundle?.Load(path) ?? [];
    }

    /// <summary>
    /// T decides what becomes the operation's asset; a later request for another type finds its
    /// object through Get, which also searches allAssets.
    /// </summary>
    private void Finish<T>(AssetOperation operation, object[] all) where T : class =>
        Finish(operation, all.OfType<T>().FirstOrDefault(), all);
}
