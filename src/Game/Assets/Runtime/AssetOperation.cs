using System.Collections;

namespace Game.Assets;

/// <summary>An asset that is loading or loaded, and how many hold it. Disposing it gives one hold back.</summary>
public sealed class AssetOperation(string path, Type kind, string bundleName, AssetProvider provider) : IDisposable
{
    private IEnumerator? _loading;
    private int _refCount;

    public string path { get; } = path;

    /// <summary>The bundle that holds the asset; empty for one that is loaded by name.</summary>
    public string bundleName { get; } = bundleName;

    public object? asset { get; private set; }

    /// <summary>The asset and all that was loaded with it, such as the sprites of a drawing.</summary>
    public object[] allAssets { get; private set; } = [];

    public List<AssetOperation> dependences { get; } = [];

    /// <summary>Whether loading has ended, with or without an asset.</summary>
    public bool isDone { get; private set; }

    internal Type Kind => kind;

    internal bool IsHeld => _refCount > 0;

    public T? Get<T>() where T : class => asset as T ?? allAssets.OfType<T>().FirstOrDefault();

    public void Dispose() => ResourceFacade.GetInstance().Release(this);

    internal void Begin(IEnumerator loading) => _loading = loading;

    /// <summary>Takes the next step of loading. A load that fails has ended too, so that nobody waits for it.</summary>
    internal void Step()
    {
        if (_loading == null || isDone)
        {
            _loading = null;
        }
        else if (!Guard.Run(static loading => loading.MoveNext(), _loading, path))
        {
            Finish(null, []);
        }
    }

    internal void Finish(object? loaded, object[] all) => (isDone, asset, allAssets) = (true, loaded, all);

    internal void IncreaseRefCount()
    {
        _refCount++;
        AssetLogger.LogFormat("{0} is held {1} times", path, _refCount);
    }

    internal void DecreaseRefCount()
    {
        // Who gives back more than it took must not take from others later on.
        if (_refCount == 0)
        {
            return;
        }

        _refCount--;
        AssetLogger.LogFormat("{0} is held {1} times", path, _refCount);
        if (_refCount == 0)
        {
            provider.Release(this);
        }
    }

    internal void Clear()
    {
        Finish(null, []);
        _loading = null;
        dependences.Clear();
    }
}
