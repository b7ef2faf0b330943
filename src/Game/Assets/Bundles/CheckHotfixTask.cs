using System.Collections;

namespace Game.Assets;

/// <summary>Brings the downloadable files up to date, and then the version that players see.</summary>
public sealed class CheckHotfixTask() : BaseTask(Complete), ILinkedTask
{
    private const float Complete = 100;
    private const float FilesBegin = 10;
    private const float FilesEnd = 90;

    public ITask? next { get; set; }

    protected override IEnumerator OnExecude()
    {
        var manager = AssetManager.GetInstance();
        manager.Init();
        progress = FilesBegin;
        manager.streamingStrategy = ReadFileTask.CacheStrategy.CacheStreaming;
        var files = new RemoteInitStreamingTask(Complete);
        for (var steps = files.Execude(); steps.MoveNext();)
        {
            progress = FilesBegin + (files.normalProgress * (FilesEnd - FilesBegin));
            yield return null;
        }

        (isError, progress) = (files.isError, FilesEnd);
        yield return null;

        for (var version = ReadVersion(); Settings.MUST_DOWNLOAD && !isError && version.MoveNext();)
        {
            yield return null;
        }

        if (!GameVersion.GetInstance().AssertVersion())
        {
            manager.streamingStrategy = ReadFileTask.CacheStrategy.Streaming;
        }

        progress = Complete;
        yield return null;
    }

    private static IEnumerator ReadVersion()
    {
        var file = new ReadJsonFileTask<ResourcesVersion>(
            ReadFileTask.CacheStrategy.Download, Settings.cdn_resources_version_url, Settings.VersionFile);
        for (var steps = file.Execude(); steps.MoveNext();)
        {
            yield return null;
        }

        if (!file.downloadError)
        {
            GameVersion.GetInstance().TryLoadResourcesVersion();
            MSG_UI_NOTIFY_VESION_NUMBER.Post(GameVersion.GetInstance().CompleteFullVersion);
        }
    }
}
