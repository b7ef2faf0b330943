/*
 * Connects the providers, the instantiation and the callbacks of the asset runtime. LoadAsset
 * takes a hold through Provide and queues Await in _iters, while the sync variants finish within
 * the call and queue nothing. What was queued advances only when Update is called. Holds go back
 * through Release, whether the caller has the operation or only the asset.
 */
using System.Collections;

namespace Game.Assets;

/// <summary>The asset runtime: loads, instantiates and releases, one step further in each <see cref="Update"/>.</summary>
public sealed class ResourceFacadeImpl
{
    private readonly ResourceAssetProvider _resourcesProvider = new();
    private readonly BundledAssetProvider _bundledProvider = new();
    private readonly AtlasOperation _atlasOp;
    private readonly InstantiateProvider _provider;
    private readonly LinkedList<IEnumerator> _iters = [];

    public ResourceFacadeImpl()
    {
        _atlasOp = new AtlasOperation(_bundledProvider);
        _provider = new InstantiateProvider(this);
    }

    public void Update()
    {
        // Loads advance first, so an asset that becomes ready here can be instantiated or reported
        // in the same call.
        _resourcesProvider.Update();
        _bundledProvider.Update();
        _atlasOp.Update();
        _provider.Update();
        AssetUtils.UpdateCoroutine(_iters);
    }

    /// <summary>The game's assets are loaded by name, whatever the path.</summary>
    public AssetProvider GetAssetProvider(string path) => _resourcesProvider;

    public InstantiateOperation Instantiate(string path, UObjectCallback? callback) => _provider.Instantiate(path, callback, sync: false);

    /// <summary>
    /// The caller gets no operation, so the instance is given up through Release(Node). The result
    /// is null if there is no such template.
    /// </summary>
    public Node? Instantiate(string path) => _provider.Instantiate(path, null, sync: true).gameObject;

    public AssetOperation LoadAsset<T>(string path, UObjectCallback? callback) where T : class
    {
        var operation = GetAssetProvider(path).Provide<T>(path, sync: false);
        // The callback comes from Update even if the asset is loaded already.
        _iters.AddLast(Await(operation, callback));
        return operation;
    }

    public T? LoadAssetSync<T>(string path) where T : class => GetAssetProvider(path).Provide<T>(path, sync: true).Get<T>();

    public void Release(InstantiateOperation operation) => _provider.Release(operation);

    public void Release(Node instance) => _provider.Release(instance);

    public void Release(AssetOperation? operation)
    {
        if (operation != null)
        {
            AssetUtils.ExecudeScrupleCycle(operation, static needed => needed.DecreaseRefCount());
        }
    }

    public void ReleaseAsset(object asset) => Release(_resourcesProvider.GetAO(asset));

    private static IEnumerator Await(AssetOperation operation, UObjectCallback? callback)
    {
        while (!operation.isDone)
        {
            yield return null;
        }

        // A load that ended without an asset makes no call.
        if (operation.asset is { } asset)
        {
            callback?.Invoke(asset);
        }
    }
}
