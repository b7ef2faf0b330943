/*
 * Hashes the built files lying in subfolders of the output folder and writes the list as JSON into
 * that same folder. It runs in the Summarize phase and reads what is on disk.
 */
using System.Text.Json;

namespace Packer;

/// <summary>Lists the streaming files with their hashes, for the table loader and the hot update.</summary>
public sealed class StreamingSummaryStep : PackStep
{
    public const string Folder = Settings.BuiltInFolder;

    public override PackPhase Phase => PackPhase.Summarize;

    public override void Run(PackContext context)
    {
        var root = Path.Combine(context.Output, Folder);
        // Files directly in the root are left out. Ordinal sorting keeps the order independent of
        // the machine's culture.
        var entries = Directory.GetFiles(root, "*", SearchOption.AllDirectories)
            .Where(path => Path.GetDirectoryName(path) != root)
            .Order(StringComparer.Ordinal)
            .Select(path => new RawAsset(
                name: Path.GetFileName(path),
                hash: AssetUtils.GetLargeFileMD5(path),
                size: new FileInfo(path).Length,
                directory: Path.GetRelativePath(root, path).Replace('\\', '/')));
        context.Write($"{Folder}/{Settings.SummaryFile}", JsonSerializer.SerializeToUtf8Bytes(entries));
    }
}
