namespace Game.Assets;

/// <summary>Hands out assets that are counted while in use, and forgets one that nobody has held for five seconds.</summary>
public abstract class AssetProvider
{
    private const float UnloadDelay = 5;

    private readonly Dictionary<(string Path, Type Kind), AssetOperation> _operationMap = [];
    private readonly List<AssetOperation> _operationList = [];
    private readonly Dictionary<object, AssetOperation> _operationsByAsset = new(ReferenceEqualityComparer.Instance);
    private readonly DelayAssetStratege _stratege = new(UnloadDelay);

    /// <summary>Takes hold of an asset and of all that it depends on; if <paramref name="sync"/>, it is loaded at the return.</summary>
    public abstract AssetOperation Provide<T>(string path, bool sync) where T : class;

    /// <summary>The operation that loaded an asset.</summary>
    public AssetOperation? GetAO(object asset) => _operationsByAsset.GetValueOrDefault(asset);

    public void Update()
    {
        for (var i = 0; i < _operationList.Count; i++)
        {
            _operationList[i].Step();
        }

        _stratege.Update();
        foreach (var operation in _stratege.ExtractAligible())
        {
            Destroy(operation);
        }
    }

    /// <summary>Called when the last hold on an asset has been given back.</summary>
    internal void Release(AssetOperation operation) => _stratege.Enter(operation);

    protected AssetOperation? Find(string path, Type kind) => _operationMap.GetValueOrDefault((path, kind));

    protected AssetOperation Add(string path, Type kind, string bundleName = "")
    {
        var operation = new AssetOperation(path, kind, bundleName, this);
        _operationMap.Add((path, kind), operation);
        _operationList.Add(operation);
        return operation;
    }

    protected void Hold(AssetOperation operation)
    {
        if (!operation.IsHeld)
        {
            _stratege.Cancel(operation);
        }

        operation.IncreaseRefCount();
    }

    /// <summary>Ends the loading of an asset, unless that has been overtaken.</summary>
    protected void Finish(AssetOperation operation, object? asset, params object[] all)
    {
        if (operation.isDone)
        {
            return;
        }

        operation.Finish(asset, all);
        foreach (var loaded in all)
        {
            _operationsByAsset[loaded] = operation;
        }
    }

    protected virtual void Destroy(AssetOperation operation)
    {
        // Two paths may have led to the same asset, which then belongs to the other operation.
        foreach (var loaded in operation.allAssets.Where(loaded => GetAO(loaded) == operation))
        {
            _operationsByAsset.Remove(loaded);
        }

        _operationMap.Remove((operation.path, operation.Kind));
        _operationList.Remove(operation);
        operation.Clear();
    }
}
