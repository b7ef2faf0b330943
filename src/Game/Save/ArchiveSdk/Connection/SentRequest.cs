namespace Game.Save;

/// <summary>A request that awaits its reply: the log rows it carried and, for a read, the root paths and who asked.</summary>
public sealed record SentRequest(IReadOnlyCollection<long> RowIds, IReadOnlyCollection<string> Paths, IKWDGetArchiveListener? Reader)
{
    public double SentAt { get; } = Time.RealTime;

    public void Fail(ArchiveFail archiveFail, string errorMsg) => Reader?.OnGetArchiveFail(archiveFail, errorMsg);
}
