using System.Text.Json;
using com.archive.pb;

namespace Game.Save;

/// <summary>A request that awaits its reply: the log rows it carried and, for a read, the root paths and who asked.</summary>
public sealed class SentRequest(IReadOnlyCollection<long> rowIds, IReadOnlyCollection<string> paths, IKWDGetArchiveListener? reader)
{
    public IReadOnlyCollection<long> RowIds { get; } = rowIds;

    public double SentAt { get; } = Time.RealTime;

    /// <summary>Gives a read its reply; a root path that the archive lacks is empty.</summary>
    public void Answer(Response response)
    {
        if (paths.Count == 0)
        {
            return;
        }

        if (response is not { type: OperateType.READ, code: Response.Success } || TryReadArchive(response.data) is not { } archive)
        {
            Fail(ArchiveFail.ServerError, "服务异常");
            return;
        }

        foreach (var root in archive.Keys)
        {
            Log.Info("key:" + root);
        }

        foreach (var path in paths)
        {
            archive.TryAdd(path, "");
        }

        Guard.Run(() => reader?.OnGetArchiveSuccess(archive), reader);
    }

    public void Fail(ArchiveFail archiveFail, string errorMsg) =>
        Guard.Run(() => reader?.OnGetArchiveFail(archiveFail, errorMsg), reader);

    private static Dictionary<string, string>? TryReadArchive(string data)
    {
        try
        {
            using var document = JsonDocument.Parse(data, new() { MaxDepth = ArchiveService.MaxTreeDepth });
            return document.RootElement.EnumerateObject().ToDictionary(root => root.Name, root => root.Value.GetRawText());
        }
        catch (Exception error) when (error is JsonException or InvalidOperationException or ArgumentException)
        {
            return null;
        }
    }
}
