using System.Collections;

namespace Game.Assets;

/// <summary>Downloads the files that the device lacks or has in another version. They are saved together, or not at all.</summary>
public sealed class RemoteInitStreamingTask(float totalProgress) : BaseTask(totalProgress)
{
    private const float Complete = 100;
    private const float SummaryRead = 10;

    /// <summary>The server's entries that the device does not have with the same content.</summary>
    public static List<RawAsset> GetCdnRaw(RawAsset[] remote, RawAsset[]? local)
    {
        var own = (local ?? []).Select(raw => (raw.directory, raw.hash)).ToHashSet();
        return [.. remote.Where(raw => !own.Contains((raw.directory, raw.hash)))];
    }

    protected override IEnumerator OnExecude()
    {
        if (!Settings.MUST_DOWNLOAD)
        {
            progress = Complete;
            yield return null;
            yield break;
        }

        progress = 0;
        var device = new ReadJsonFileTask<RawAsset[]>(ReadFileTask.CacheStrategy.CacheStreaming, "", Settings.SummaryFile);
        for (var steps = device.Execude(); steps.MoveNext();)
        {
            yield return null;
        }

        progress = SummaryRead;
        yield return null;

        var url = Settings.cdn_streaming_url;
        var server = new ReadJsonFileTask<RawAsset[]>(ReadFileTask.CacheStrategy.Download, url, Settings.SummaryFile) { autoSave = false };
        for (var steps = server.Execude(); steps.MoveNext();)
        {
            yield return null;
        }

        isError = server.downloadError;
        for (var steps = Update(server, device.asset); !isError && steps.MoveNext();)
        {
            yield return null;
        }

        progress = Complete;
        yield return null;
    }

    private IEnumerator Update(ReadJsonFileTask<RawAsset[]> server, RawAsset[]? deviceFiles)
    {
        var changed = GetCdnRaw(server.asset!, deviceFiles).FindAll(raw => raw.name != Settings.SummaryFile);
        if (changed.Find(raw => !Settings.IsPlainRelativePath(raw.directory)) is { } stray)
        {
            Log.Error($"The file summary lists \"{stray.directory}\", which would lie outside the cache folder.");
            isError = true;
            yield break;
        }

        const ReadFileTask.CacheStrategy strategy = ReadFileTask.CacheStrategy.Download;
        var url = Settings.cdn_streaming_url;
        var files = changed.ConvertAll(raw => new ReadFileTask(strategy, url, raw.directory, hash: raw.hash) { autoSave = false });
        var downloads = new ParallelTaskGroup([.. files]);
        for (var steps = downloads.Execude(); !isError && steps.MoveNext();)
        {
            progress = SummaryRead + (downloads.normalProgress * (Complete - SummaryRead));
            isError = files.Exists(file => file.downloadError);
            yield return null;
        }

        if (isError)
        {
            yield break;
        }

        // The summary goes last: only a complete update may call itself one.
        var saving = Background.Run(() => files.Append(server).ToList().ForEach(file => file.Save()));
        while (!saving.IsCompleted)
        {
            yield return null;
        }

        if (saving.Exception is { } failure)
        {
            Log.Exception(failure.GetBaseException(), nameof(RemoteInitStreamingTask));
            isError = true;
        }
    }
}
