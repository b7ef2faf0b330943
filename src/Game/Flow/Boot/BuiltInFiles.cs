using Newtonsoft.Json;

namespace Game.Flow;

/// <summary>The first copy of a build's data files into the writable cache, where the hot update can replace them.</summary>
public sealed class BuiltInFiles
{
    // Going back to an earlier build finds that build's own preference set, but the cache full of the later one's files.
    private const string CachedBuildKey = "qv_key_cached_build";

    private volatile float _progress;

    public static bool AreCopied =>
        Preferences.GetInt(BuildHash) != 0
        && Preferences.GetString(CachedBuildKey) == BuildHash
        && GameVersion.GetInstance().ResourcesVersionController.ResourceVersionInfo != null;

    public float Progress => _progress;

    private static string BuildHash => ResourceManager.GetInstance().GameDefine.bundleHash;

    public static void MarkCopied()
    {
        Preferences.SetInt(BuildHash, 1);
        Preferences.SetString(CachedBuildKey, BuildHash);
    }

    /// <summary>Copies on a worker thread. The result tells whether every file arrived; the others are logged.</summary>
    public Task<bool> Copy()
    {
        var clientVersion = GameVersion.GetInstance().ClientVersion;
        var version = FastJsonSerializer.Serialize(new { clientVersion, resourcesVersion = 0 });
        return Background.Run(() => CopyAll(version));
    }

    private static void CopyFile(string path)
    {
        if (!Settings.IsPlainRelativePath(path))
        {
            throw new IOException("The path leaves the data folder.");
        }

        // A true copy of a read-only installation would be read-only too, and the next build could not replace it.
        File.WriteAllBytes(WithFolder(Settings.GetPersistentAssetPath(path)), File.ReadAllBytes(Settings.GetBuildInAssetPath(path)));
    }

    private static string WithFolder(string path)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        return path;
    }

    private static bool Attempt(string file, Action step)
    {
        try
        {
            step();
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or JsonException)
        {
            Log.Error($"Built-in file {file} was not copied: {error.Message}");
            return false;
        }
    }

    private bool CopyAll(string versionRecord)
    {
        RawAsset[] files = [];
        var summary = Settings.GetBuildInAssetPath(Settings.SummaryFile);
        if (!Attempt(summary, () => files = JsonConvert.DeserializeObject<RawAsset[]>(File.ReadAllText(summary)) ?? []))
        {
            return false;
        }

        var complete = true;
        foreach (var (index, path) in files.Select(file => file.directory).Append(Settings.SummaryFile).Index())
        {
            complete &= Attempt(path, () => CopyFile(path));
            _progress = (index + 1f) / (files.Length + 1);
        }

        return Attempt(Settings.VersionFile, () => File.WriteAllText(WithFolder(Settings.GetPersistentVersiongFilePath()), versionRecord))
            && complete;
    }
}
