using System.Text;

namespace Game.Save;

/// <summary>What the archive service takes, and how much of it in one message.</summary>
public static class MessageLimit
{
    // Both are more than is needed for what surrounds the texts of a row, and the rows of a message.
    private const int BytesAroundRow = 32;
    private const int BytesAroundRows = 64 * 1024;

    private const int MaxBytes = ArchiveService.MaxMessageBytes - BytesAroundRows;

    /// <summary>Whether the service can ever accept the change.</summary>
    public static bool Allows(string path, string? value) =>
        path.Count(static it => it == '.') < ArchiveService.MaxPathDepth && BytesOf(path, value) <= MaxBytes;

    /// <summary>As many of the rows, from the first one on, as fit into one message.</summary>
    public static List<ArchiveLogTable> TakeFirst(List<ArchiveLogTable> rows)
    {
        var bytes = 0L;
        return [.. rows.TakeWhile(row => (bytes += BytesOf(row.Path, row.Value)) <= MaxBytes)];
    }

    private static long BytesOf(string path, string? value) =>
        Encoding.UTF8.GetByteCount(path) + Encoding.UTF8.GetByteCount(value ?? "") + BytesAroundRow;
}
