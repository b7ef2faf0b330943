namespace Game.Assets;

/// <summary>Knows which bundle holds which asset, and whether the built-in copy of a bundle is still the current one.</summary>
public sealed class AssetManager : SingletonObject<AssetManager>
{
    private Dictionary<string, Asset> _assetMap = [];
    private Dictionary<string, Bundle> _baseMap = [];
    private Dictionary<string, Bundle> _useMap = [];
    private InitStatus _status;

    public bool IsInited => _status != InitStatus.NotInited;

    /// <summary>The address that bundles are downloaded from.</summary>
    public string bundleUrl { get; private set; } = "";

    /// <summary>Where the files of the last check are to be read from.</summary>
    public ReadFileTask.CacheStrategy streamingStrategy { get; set; } = ReadFileTask.CacheStrategy.Streaming;

    /// <summary>For a game without bundles.</summary>
    public void Init() => Use(InitStatus.Resources, [], [], []);

    /// <summary>For built-in bundles only.</summary>
    public void Init(Asset[] assets, Bundle[] streamingBundles) => Use(InitStatus.Streaming, assets, streamingBundles, streamingBundles);

    /// <summary>For bundles of the content server, which take the place of the built-in ones that they differ from.</summary>
    public void Init(Asset[] assets, Bundle[] baseBundles, Bundle[] useBundles, string useBundleUrl)
    {
        bundleUrl = useBundleUrl;
        Use(InitStatus.Hotfix, assets, baseBundles, useBundles);
    }

    /// <summary>The record of an asset, by its path or name.</summary>
    public Asset? GetAsset(string path)
    {
        var name = LookupName(path);
        if (_assetMap.TryGetValue(name, out var asset))
        {
            return asset;
        }

        Log.ErrorOnce("can not find asset for path : " + name);
        return null;
    }

    public bool HasAsset(string path) => _assetMap.ContainsKey(LookupName(path));

    /// <summary>The record of a bundle, and whether the built-in copy will do; null after one log line if there is none.</summary>
    public Bundle? GetProperBundle(string bundleName, out bool useBuildIn)
    {
        var builtIn = _baseMap.GetValueOrDefault(bundleName);
        var bundle = _useMap.GetValueOrDefault(bundleName) ?? builtIn;
        useBuildIn = builtIn != null && bundle!.hash == builtIn.hash;
        if (bundle == null)
        {
            Log.ErrorOnce("Can not find Bundle Data of " + bundleName);
        }

        return bundle;
    }

    /// <summary>Whether an asset has to come from the content server.</summary>
    public bool UseHotfix(string assetPath) =>
        _status == InitStatus.Hotfix
            && GetAsset(assetPath) is { } asset
            && GetProperBundle(asset.bundleName, out var useBuildIn) != null
            && !useBuildIn;

    /// <summary>The path to load an asset by, or nothing for an unknown one.</summary>
    public string GetLoadPath(string path) => _status == InitStatus.Resources ? path : GetAsset(path)?.assetPath ?? "";

    /// <summary>The bundles of an asset and of all that it depends on, its own first.</summary>
    public List<string> GetDependenceBundleRecursively(Asset asset)
    {
        List<Asset> found = [asset];
        for (var i = 0; i < found.Count; i++)
        {
            found.AddRange((found[i].dependences ?? []).Select(GetAsset).OfType<Asset>().Except(found));
        }

        return [.. found.Select(needed => needed.bundleName).Distinct()];
    }

    /// <summary>Makes the shaders of a bundle known by their names for the rest of the run.</summary>
    public void CacheShaders(List<Shader> shaders) => shaders.ForEach(Shader.Keep);

    private void Use(InitStatus status, Asset[] assets, Bundle[] baseBundles, Bundle[] useBundles)
    {
        _status = status;
        _assetMap = Index(assets, asset => LookupName(asset.assetPath));
        _baseMap = Index(baseBundles.Where(IsSafe), bundle => bundle.bundleName);
        _useMap = Index(useBundles.Where(IsSafe), bundle => bundle.bundleName);
    }

    private static string LookupName(string path)
    {
        var name = Path.GetFileNameWithoutExtension(path);
        if (name.Length > 0)
        {
            return name;
        }

        AssetLogger.Log("Error Path " + path);
        return path;
    }

    // The name becomes part of a path on the device, and the summary comes from outside.
    private static bool IsSafe(Bundle bundle)
    {
        var isSafe = Settings.IsPlainRelativePath(bundle.bundleName);
        if (!isSafe)
        {
            Log.Error($"The bundle \"{bundle.bundleName}\" would lie outside the bundles' folder and is left out.");
        }

        return isSafe;
    }

    private static Dictionary<string, T> Index<T>(IEnumerable<T> records, Func<T, string> nameOf)
    {
        Dictionary<string, T> index = [];
        var duplicates = records.Select(record => (Name: nameOf(record), Record: record))
            .Where(entry => !index.TryAdd(entry.Name, entry.Record))
            .Select(entry => entry.Name + "\n")
            .ToList();
        if (duplicates.Count > 0)
        {
            AssetLogger.Log("duplicate : " + string.Concat(duplicates));
        }

        return index;
    }
}
