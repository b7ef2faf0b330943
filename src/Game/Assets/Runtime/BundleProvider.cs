namespace Game.Assets;

/// <summary>Keeps a bundle loaded while an asset needs it.</summary>
public sealed class BundleProvider
{
    private readonly Dictionary<string, BundleOperation> _bundleOprationMap = [];

    /// <summary>The operation of a bundle, which whoever needs it steps until it has ended.</summary>
    public BundleOperation ProvideBundle(string bundleName)
    {
        if (!_bundleOprationMap.TryGetValue(bundleName, out var operation))
        {
            _bundleOprationMap.Add(bundleName, operation = new BundleOperation(bundleName));
        }

        return operation;
    }

    /// <summary>Gives back one hold; after the last one the bundle is let go.</summary>
    public void ReleaseBundle(string bundleName)
    {
        if (_bundleOprationMap.TryGetValue(bundleName, out var operation) && --operation.RefCount == 0)
        {
            _bundleOprationMap.Remove(bundleName);
            AssetLogger.LogFormat("{0} is unloaded", bundleName);
        }
    }
}
