namespace Game.Assets;

/// <summary>Where the downloadable files are: built in, cached on the device and on the content server.</summary>
public static class Settings
{
    public const string DATA_CACHE = "DataCache";
    public const string STREAMMING_FILES = "StreammingFiles";
    public const string BuiltInFolder = "streaming";
    public const string SummaryFile = "streamming_files_summary.json";
    public const string VersionFile = "resources_version.json";

    private static string? _builtIn;
    private static string? _streamingUrl;
    private static string? _bundleUrl;

    static Settings() => Stage.Resetting += () =>
        (MUST_DOWNLOAD, _builtIn, _streamingUrl, _bundleUrl, cdn_resources_version_url) = (false, null, null, null, "");

    /// <summary>The hot update must compare every file with the content server rather than only look for them.</summary>
    public static bool MUST_DOWNLOAD { get; set; }

    /// <summary>The address of the downloadable files; the built-in folder until the version check names a server.</summary>
    public static string cdn_streaming_url
    {
        get => _streamingUrl ?? PATH_STREAMING;
        set => _streamingUrl = value;
    }

    /// <summary>The address of the asset bundles.</summary>
    public static string cdn_bundle_url { get => _bundleUrl ?? Join(PATH_STREAMING, "AssetBundles"); set => _bundleUrl = value; }

    public static string cdn_resources_version_url { get; set; } = "";

    public static string PATH_STREAMING
    {
        get => _builtIn ?? GameContent.PathOf(BuiltInFolder);
        set => _builtIn = value;
    }

    public static string PATH_TEMPORARY => Device.Current.CacheFolder;

    public static string PATH_PERSISTENT => Device.Current.DataFolder;

    public static string GetBuildInAssetPath(string path) => Join(PATH_STREAMING, path);

    public static string GetPersistentAssetPath(string path, string? hash = null) =>
        GameConstants.OpenUpgrade ? Join(PATH_PERSISTENT, DATA_CACHE, STREAMMING_FILES, path) : GetBuildInAssetPath(path);

    public static string GetRemoteAssetPath(string path) => Join(cdn_streaming_url, path);

    public static string GetRemoteVersiongFilePath() => Join(cdn_resources_version_url, VersionFile);

    public static string GetPersistentVersiongFilePath() => Join(PATH_PERSISTENT, DATA_CACHE, VersionFile);

    /// <summary>Whether a path from outside, such as a summary entry, stays below any folder it is joined to.</summary>
    public static bool IsPlainRelativePath(string? path) =>
        !string.IsNullOrEmpty(path)
            && path.Split('/', '\\').All(part => part.Trim('.', ' ') != "" && !part.AsSpan().ContainsAny(':', '\0'));

    public static string Join(params ReadOnlySpan<string> parts) => Path.Combine(parts).Replace('\\', '/');
}
