namespace Game.Save;

/// <summary>A request that awaits its reply: the log rows it carried and, for a read, the root paths and who asked.</summary>
public sealed class SentRequest(IReadOnlyCollection<long> rowIds, IReadOnlyCollection<string> paths, IKWDGetArchiveListener? reader)
{
    public IReadOnlyCollection<long> RowIds { get; } = rowIds;

    public IReadOnlyCollection<string> Paths { get; } = paths;

    public double SentAt { get; } = Time.RealTime;

    public void Succeed(Dictionary<string, string> archive) => Guard.Run(() => reader?.OnGetArchiveSuccess(archive), reader);

    public void Fail(ArchiveFail archiveFail, string errorMsg) =>
        Guard.Run(() => reader?.OnGetArchiveFail(archiveFail, errorMsg), reader);
}
