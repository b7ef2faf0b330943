using System.Collections;

namespace Game.Assets;

// The download scheduler: eight files at a time, large ones held back by a byte budget.
public sealed partial class HotfixProcessTask
{
    public const long MAX_DOWNLOAD_SIZE = 15 * SmallFileLimit;

    private const long SmallFileLimit = 1024 * 1024;
    private const int SlotCount = 8;
    private const float ProgressCap = 0.99f;

    /// <summary>The bytes of the files that have arrived and been verified.</summary>
    public long DownloadedSize { get; private set; }

    /// <summary><see cref="DownloadedSize"/> and what the running downloads have received.</summary>
    public long DownloadedSizeForShow { get; private set; }

    public long TotalNeedDownloadSize { get; private set; }

    /// <summary>Fetches the files in the given order. One that fails does not hold up the others, but sets <c>isError</c>.</summary>
    public IEnumerator DownloadAllCsv(IReadOnlyList<HotfixItem> list)
    {
        TotalNeedDownloadSize = list.Sum(item => item.Raw.size);
        var waiting = new Queue<HotfixItem>(list);
        var slots = new TaskHelper<HotfixItem>?[SlotCount];
        var failed = new List<HotfixItem>();
        while (true)
        {
            var inFlight = StepSlots(slots, failed);
            DownloadedSizeForShow = DownloadedSize + inFlight;
            var share = TotalNeedDownloadSize == 0 ? 0 : (float)DownloadedSizeForShow / TotalNeedDownloadSize;
            progress = share > 1 ? ProgressCap : share;
            FillSlots(slots, waiting);
            if (Array.TrueForAll(slots, slot => slot == null))
            {
                break;
            }

            yield return null;
        }

        failed.ForEach(item => Log.Error(" >>>> HotfixProcessTask 文件下载失败 " + item.Raw.directory));
        isError = failed.Count > 0;
    }

    private static void FillSlots(TaskHelper<HotfixItem>?[] slots, Queue<HotfixItem> waiting)
    {
        long carried = 0;
        for (var i = 0; i < slots.Length; i++)
        {
            if (slots[i] == null && waiting.TryPeek(out var next) && (carried < MAX_DOWNLOAD_SIZE || next.Raw.size < SmallFileLimit))
            {
                slots[i] = TaskHelper<HotfixItem>.Run(DownloadSingleFile, next);
                slots[i]!.Result = waiting.Dequeue();
            }

            carried += slots[i]?.Result.Raw.size ?? 0;
        }
    }

    private static IEnumerator DownloadSingleFile(TaskHelper<HotfixItem> helper, HotfixItem item)
    {
        var raw = item.Raw;
        if (!Settings.IsPlainRelativePath(raw.directory))
        {
            yield break;
        }

        var present = Background.Run(() => FileIsOK(raw));
        while (!present.IsCompleted)
        {
            yield return null;
        }

        if (!Succeeded(present) || (helper.Succeed = present.Result))
        {
            yield break;
        }

        var address = AdjustUrl(item.BuildIn ? Settings.GetBuildInAssetPath(raw.directory) : Settings.GetRemoteAssetPath(raw.directory));
        var arrival = ReadFileTask.GetTempPath(RTSHelper.GenerateUUID());
        using var request = WebRequest.Download(address, arrival, TIME_OUT);
        helper.Result = item with { Request = request };
        while (!request.IsDone)
        {
            yield return null;
        }

        if (request.Result != WebResult.Success)
        {
            Log.Error($" >>>> {request.Error} | {address}");
            yield break;
        }

        var install = Background.Run(() => VerifyAndInstall(arrival, raw));
        while (!install.IsCompleted)
        {
            yield return null;
        }

        helper.Succeed = Succeeded(install) && install.Result;
    }

    // The old file stays in place until its successor is known to be good.
    private static bool VerifyAndInstall(string arrival, RawAsset raw)
    {
        var target = Settings.GetPersistentAssetPath(raw.directory);
        var digest = AssetUtils.GetLargeFileMD5(arrival);
        if (digest == raw.hash)
        {
            ReadFileTask.MoveFile(arrival, target);
            return true;
        }

        Log.Error($" >>>> {target} {digest} != {raw.hash}");
        ReadFileTask.DeleteFile(arrival);
        return false;
    }

    /// <summary>Steps every running download and returns the bytes they have received so far.</summary>
    private long StepSlots(TaskHelper<HotfixItem>?[] slots, List<HotfixItem> failed)
    {
        long inFlight = 0;
        for (var i = 0; i < slots.Length; i++)
        {
            if (slots[i] is not { } slot)
            {
                continue;
            }

            if (slot.MoveNext())
            {
                inFlight += slot.Result.Request is { Error: null } request ? request.DownloadedBytes : 0;
                continue;
            }

            slots[i] = null;
            if (slot.Succeed)
            {
                DownloadedSize += slot.Result.Raw.size;
            }
            else
            {
                failed.Add(slot.Result);
            }
        }

        return inFlight;
    }
}
