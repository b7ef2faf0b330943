namespace Game.Assets;

/// <summary>
/// The entry to the asset runtime. Who loads or instantiates without waiting calls <see cref="Update"/> once in each frame.
/// </summary>
public sealed class ResourceFacade : SingletonObject<ResourceFacade>
{
    private readonly ResourceFacadeImpl _impl = new();

    public void Update() => _impl.Update();

    /// <summary>Makes an instance of a template in a later update; there is no call if there is no such template.</summary>
    public InstantiateOperation Instantiate(string name, Action<Node?>? callback) =>
        _impl.Instantiate(name, made => callback?.Invoke(made as Node));

    public Node? Instantiate(string name) => _impl.Instantiate(name);

    /// <summary>Loads an asset in a later update; there is no call if there is no such asset.</summary>
    public AssetOperation LoadAsset<T>(string name, Action<T?>? callback) where T : class =>
        _impl.LoadAsset<T>(name, loaded => callback?.Invoke(loaded as T));

    /// <summary>The asset, or null; a failure is logged.</summary>
    public T? LoadAssetSync<T>(string name) where T : class
    {
        try
        {
            return _impl.LoadAssetSync<T>(name);
        }
        catch (Exception e)
        {
            Log.Exception(e, $"Loading {name}");
            return null;
        }
    }

    /// <summary>Gives back one hold on an asset.</summary>
    public void Release(AssetOperation? operation) => _impl.Release(operation);

    /// <inheritdoc cref="Release(AssetOperation?)"/>
    public void ReleaseAsset(object asset) => _impl.ReleaseAsset(asset);

    /// <summary>Destroys the instance, or cancels it if it is not there yet.</summary>
    public void Release(InstantiateOperation operation) => _impl.Release(operation);

    /// <summary>Destroys a node after releasing every instance within it.</summary>
    public void Release(Node sceneObject) => _impl.Release(sceneObject);
}
