using System.Collections;
using Newtonsoft.Json;

namespace Game.Assets;

/// <summary>
/// One pass of the hot update. Once a build has passed the full check against the content server's summary, later starts only make sure
/// that every file is still there.
/// </summary>
public sealed partial class HotfixProcessTask : BaseTask
{
    public const int TIME_OUT = 60;
    public const string CompletionSuffix = "_CheckDownload";

    private int _downloadFlag;

    /// <summary>The preference that is 1 once this build has completed a full check.</summary>
    public static string CompletionKey => ResourceManager.GetInstance().GameDefine.bundleHash + CompletionSuffix;

    public static string AdjustUrl(string url) => url.Contains("://") ? url : "file://" + url;

    /// <summary>Whether the device's copy of an entry exists and has the entry's digest.</summary>
    public static bool FileIsOK(RawAsset raw) =>
        Settings.IsPlainRelativePath(raw.directory)
        && !string.IsNullOrEmpty(raw.hash)
        && AssetUtils.GetLargeFileMD5(Settings.GetPersistentAssetPath(raw.directory)) == raw.hash;

    /// <summary>Lists the server's entries that the device lacks; <paramref name="withIn"/> takes them from equal built-in files.</summary>
    public static void GenHotfixInventory(List<HotfixItem> list, RawAsset[] remoteList, RawAsset[] localList, bool withIn)
    {
        var builtIn = withIn ? localList.ToDictionary(raw => raw.directory, raw => raw.hash) : [];
        list.Clear();
        list.AddRange(remoteList.Where(raw => !FileIsOK(raw))
            .Select(raw => new HotfixItem(raw, withIn && builtIn.GetValueOrDefault(raw.directory) == raw.hash)));
    }

    private static bool Succeeded(Task job)
    {
        if (job.Exception is { } failure)
        {
            Log.Exception(failure.GetBaseException(), nameof(HotfixProcessTask));
        }

        return job.IsCompletedSuccessfully;
    }

    private static RawAsset[] ParseSummary(string json) =>
        JsonConvert.DeserializeObject<RawAsset[]>(json) ?? throw new JsonException("The file summary is empty.");

    private static ResourcesVersion ParseVersion(string json) =>
        JsonConvert.DeserializeObject<ResourcesVersion>(json) ?? throw new JsonException("The version file is empty.");

    // A proxy's sign-in page also comes with status 200, and must not take the place of a good file.
    private static void InstallRecord(string arrival, string target, Func<string, object> parse)
    {
        parse(File.ReadAllText(arrival));
        ReadFileTask.MoveFile(arrival, target);
    }

    private static IEnumerator DownloadAssetList(TaskHelper<RawAsset[]> helper, string url)
    {
        var address = AdjustUrl(url);
        using var request = WebRequest.Get(address, TIME_OUT);
        while (!request.IsDone)
        {
            yield return null;
        }

        if (request.Result != WebResult.Success)
        {
            Log.ErrorOnce($"DownloadAssetList URl:{address} Error:{request.Error}");
            yield break;
        }

        var json = request.Text;
        var parsing = Background.Run(() => helper.Result = ParseSummary(json));
        while (!parsing.IsCompleted)
        {
            yield return null;
        }

        helper.Succeed = Succeeded(parsing);
    }

    // The summary goes first and the version file last: only a complete update may call itself up to date.
    private static IEnumerator DownloadRecords(TaskHelper<int> helper)
    {
        (string Url, string Target, Func<string, object> Parse)[] records =
        [
            (Settings.GetRemoteAssetPath(Settings.SummaryFile), Settings.GetPersistentAssetPath(Settings.SummaryFile), ParseSummary),
            (Settings.GetRemoteVersiongFilePath(), Settings.GetPersistentVersiongFilePath(), ParseVersion),
        ];
        foreach (var (url, target, parse) in records)
        {
            var arrival = ReadFileTask.GetTempPath(Path.GetFileName(target));
            using var request = WebRequest.Download(AdjustUrl(url), arrival, TIME_OUT);
            while (!request.IsDone)
            {
                yield return null;
            }

            if (request.Result != WebResult.Success)
            {
                Log.Error($"{request.Error} [{request.Url}]");
                yield break;
            }

            var install = Background.Run(() => InstallRecord(arrival, target, parse));
            while (!install.IsCompleted)
            {
                yield return null;
            }

            if (!Succeeded(install))
            {
                yield break;
            }
        }

        helper.Succeed = true;
    }

    protected override IEnumerator OnExecude()
    {
        if (!GameConstants.OpenUpgrade)
        {
            progress = 1;
            yield break;
        }

        _downloadFlag = Preferences.GetInt(CompletionKey);
        if (!Settings.MUST_DOWNLOAD)
        {
            var hasVersion = GameVersion.GetInstance().ResourcesVersionController.ResourceVersionInfo != null;
            var scan = Background.Run(() => hasVersion && ScanIntegrity());
            while (!scan.IsCompleted)
            {
                yield return null;
            }

            Settings.MUST_DOWNLOAD = !Succeeded(scan) || !scan.Result;
        }

        if (Settings.MUST_DOWNLOAD)
        {
            var check = TaskHelper<int>.Run(FullCheck);
            while (check.MoveNext())
            {
                yield return null;
            }

            if (!check.Succeed)
            {
                yield break;
            }
        }

        GameVersion.GetInstance().TryLoadResourcesVersion();
        progress = 1;
        Preferences.SetInt(CompletionKey, 1);
        Preferences.Save();
    }

    private bool ScanIntegrity()
    {
        var summary = Settings.GetPersistentAssetPath(Settings.SummaryFile);
        return _downloadFlag != 0
            && File.Exists(summary)
            && ParseSummary(File.ReadAllText(summary)).All(raw => File.Exists(Settings.GetPersistentAssetPath(raw.directory)));
    }

    private IEnumerator FullCheck(TaskHelper<int> helper)
    {
        List<HotfixItem> list = [];
        for (var listing = ExtractFileList(list, withIn: false); listing.MoveNext();)
        {
            yield return null;
        }

        if (isError)
        {
            yield break;
        }

        for (var downloads = DownloadAllCsv([.. list.OrderBy(item => item.Raw.size)]); downloads.MoveNext();)
        {
            yield return null;
        }

        for (var records = DownloadRecords(helper); !isError && records.MoveNext();)
        {
            yield return null;
        }
    }

    private IEnumerator ExtractFileList(List<HotfixItem> list, bool withIn)
    {
        var builtIn = TaskHelper<RawAsset[]>.Run(DownloadAssetList, Settings.GetBuildInAssetPath(Settings.SummaryFile));
        var remote = TaskHelper<RawAsset[]>.Run(DownloadAssetList, Settings.GetRemoteAssetPath(Settings.SummaryFile));
        while (builtIn.MoveNext() || (builtIn.Succeed && remote.MoveNext()))
        {
            yield return null;
        }

        isError = !remote.Succeed;
        if (isError)
        {
            yield break;
        }

        var comparison = Background.Run(() => GenHotfixInventory(list, remote.Result!, builtIn.Result!, withIn));
        while (!comparison.IsCompleted)
        {
            yield return null;
        }

        isError = !Succeeded(comparison);
    }

    /// <summary>One file to fetch, from the built-in folder or the content server, with its request while that runs.</summary>
    public readonly record struct HotfixItem(RawAsset Raw, bool BuildIn = false, WebRequest? Request = null);
}
