/*
 * Tries the sources of the chosen strategy in turn until one yields content that Parse accepts.
 * Each source is a coroutine, stepped through TryStep, that passes its bytes to Accept; Accept
 * stores them in data and sets _accepted, which ends the search. Downloads land in a temp file,
 * which autoSave moves to the cache only once the content is accepted. Subclasses override Parse
 * to set their own test.
 */
using System.Collections;

namespace Game.Assets;

/// <summary>Obtains one file from the first source that works: the device's cache, the content server or the built-in folder.</summary>
public class ReadFileTask : BaseTask
{
    private const float DownloadTimeOut = 500;

    private readonly CacheStrategy _strategy;
    private readonly string _remote;
    private readonly string? _hash;
    private bool _accepted;

    /// <summary>An empty <paramref name="hash"/> accepts any content.</summary>
    public ReadFileTask(CacheStrategy strategy, string url, string fileName, string streamingFolder = "", string? hash = null)
    {
        // Path.Combine drops the folders before a rooted name, so the name is checked before any
        // path is built from it.
        if (!Settings.IsPlainRelativePath(fileName))
        {
            throw new ArgumentException($"\"{fileName}\" would lead out of the cache folder.", nameof(fileName));
        }

        _strategy = strategy;
        _remote = Settings.Join(url, fileName);
        _hash = hash;
        local = GetLocalPath(fileName);
        temp = GetTempPath(fileName);
        buildin = Settings.Join(Settings.PATH_STREAMING, streamingFolder, fileName);
    }

    /// <summary>Named after the sources in the order they are tried; "Streaming" is the built-in folder.</summary>
    public enum CacheStrategy
    {
        CacheDownloadStreaming,
        DownloadCacheStreaming,
        CacheStreaming,
        Download,
        Streaming,
    }

    public string local { get; }

    public string temp { get; }

    public string buildin { get; }

    /// <summary>
    /// The bytes read last, including those that Parse turned down.
    /// </summary>
    public byte[]? data { get; private set; }

    /// <summary>
    /// GetString keeps a leading byte order mark as a character, which would upset a parser.
    /// </summary>
    public string? text => data == null ? null : AssetUtils.utf8.GetString(data).TrimStart('\uFEFF');

    public bool downloadError { get; private set; }

    /// <summary>Whether a verified download goes into the cache.</summary>
    public bool autoSave { get; set; } = true;

    /// <summary>
    /// Creating these sequences runs none of their code; a source starts with its first step.
    /// </summary>
    private IEnumerator[] Sources => _strategy switch
    {
        CacheStrategy.CacheDownloadStreaming => [ReadCache(), Download(), ReadBuiltIn()],
        CacheStrategy.DownloadCacheStreaming => [Download(), ReadCache(), ReadBuiltIn()],
        CacheStrategy.CacheStreaming => [ReadCache(), ReadBuiltIn()],
        CacheStrategy.Download => [Download()],
        CacheStrategy.Streaming => [ReadBuiltIn()],
        _ => [],
    };

    public static string GetLocalPath(string fileName) => Path.Combine(Settings.PATH_PERSISTENT, Settings.DATA_CACHE, fileName);

    public static string GetTempPath(string fileName) => Path.Combine(Settings.PATH_PERSISTENT, Settings.DATA_CACHE, "Temp", fileName);

    public static void MoveFile(string src, string dst) => Transfer(src, dst, File.Move);

    public static void DeleteFile(string file)
    {
        if (File.Exists(file))
        {
            File.Delete(file);
        }
    }

    /// <summary>
    /// With autoSave off, the owner calls this to move the download into the cache.
    /// </summary>
    public void Save() => MoveFile(temp, local);

    /// <summary>Whether the content that was just read is acceptable.</summary>
    protected virtual bool Parse() => string.IsNullOrEmpty(_hash) || _hash == AssetUtils.GetMD5(data);

    protected override IEnumerator OnExecude()
    {
        _accepted = false;
        // TakeWhile tests _accepted before each source, so those after the first success never
        // start.
        foreach (var source in Sources.TakeWhile(_ => !_accepted))
        {
            while (TryStep(source))
            {
                yield return null;
            }
        }
    }

    private static void Transfer(string src, string dst, Action<string, string, bool> transfer)
    {
        if (File.Exists(src))
        {
            // Moving a file does not create the target's folder.
            Directory.CreateDirectory(Path.GetDirectoryName(dst)!);
            transfer(src, dst, true);
        }
    }

    /// <summary>
    /// C# allows no yield inside a try with a catch, so the step is guarded here. A source that
    /// throws counts as finished, and the next one is tried unless the content was accepted
    /// already, as when only Save fails.
    /// </summary>
    private static bool TryStep(IEnumerator source)
    {
        try
        {
            return source.MoveNext();
        }
        catch (Exception e)
        {
            Log.Exception(e, nameof(ReadFileTask));
            return false;
        }
    }

    private IEnumerator Download()
    {
        AssetLogger.Log("Starting Download " + _remote);
        // Written to temp, so that a broken download cannot replace a good cached file.
        using var request = WebRequest.Download(HotfixProcessTask.AdjustUrl(_remote), temp, DownloadTimeOut);
        while (!request.IsDone)
        {
            yield return null;
        }

        // What arrived may be gone or locked, which must not pass for a success.
        var isGood = false;
        Guard.Run(() => isGood = request.Result == WebResult.Success && Accept(File.ReadAllBytes(temp)), temp);
        if (!isGood)
        {
            Log.Error($"Download {_remote} Failed! Error : {request.Error}");
            // Stays set even if a later source delivers the file.
            downloadError = true;
            yield break;
        }

        if (autoSave)
        {
            Save();
        }

        AssetLogger.Log($"Download {_remote} Success");
    }

    private IEnumerator ReadCache()
    {
        if (!File.Exists(local))
        {
            yield break;
        }

        AssetLogger.Log("Starting Reading " + local);
        // A rejected file is left in place, and the search goes on.
        if (!Accept(File.ReadAllBytes(local)))
        {
            AssetLogger.Log($"Read {local} Failed!");
        }
    }

    private IEnumerator ReadBuiltIn()
    {
        AssetLogger.Log("Starting Reading " + buildin);
        using var request = WebRequest.Get(HotfixProcessTask.AdjustUrl(buildin));
        while (!request.IsDone)
        {
            yield return null;
        }

        data = request.Bytes;
        var read = request.Result != WebResult.ConnectionError && Accept(data);
        AssetLogger.Log(read ? $"Read {buildin} Successed!" : $"Read {buildin} Failed! Error : {request.Error}");
    }

    private bool Accept(byte[] content)
    {
        data = content;
        // If Parse throws, _accepted stays false and the search goes on.
        return _accepted = Parse();
    }
}
