using System.Collections.Concurrent;
using System.Security.Cryptography;
using System.Text;

namespace Packer;

/// <summary>The folders of one packing run, its incremental bookkeeping and its list of problems.</summary>
public sealed class PackContext(string source, string output, string gameInterface)
{
    // Asked before any step writes: stamps that have outlived their output say nothing.
    private readonly bool _hadOutput = Directory.Exists(output);
    private int _problems;

    public string Source { get; } = Path.GetFullPath(source);

    public string Output { get; } = Path.GetFullPath(output);

    /// <summary>A file that changes with the names and types of the game's code, but not with what is inside its methods.</summary>
    public string GameInterface { get; } = gameInterface;

    public ConcurrentQueue<string> Warnings { get; } = [];

    public int Problems => _problems;

    /// <summary>The authored files below a content folder, in a stable order.</summary>
    public string[] Files(string folder, string pattern = "*")
    {
        var path = Path.Combine(Source, folder);
        return Directory.Exists(path)
            ? [.. Directory.GetFiles(path, pattern, SearchOption.AllDirectories).Order(StringComparer.Ordinal)]
            : [];
    }

    /// <summary>The full path of an output file, with its folder made.</summary>
    public string OutputPath(string relative)
    {
        var path = Path.Combine(Output, relative);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        return path;
    }

    /// <summary>
    /// Writes an output file unless it already holds these bytes. A game that runs meanwhile finds the old ones or the new, never a part.
    /// </summary>
    public void Write(string relative, byte[] bytes)
    {
        var path = OutputPath(relative);
        if (!File.Exists(path) || !File.ReadAllBytes(path).AsSpan().SequenceEqual(bytes))
        {
            var arrival = path + ".new";
            File.WriteAllBytes(arrival, bytes);
            File.Move(arrival, path, overwrite: true);
        }
    }

    /// <summary>Deletes what an output folder holds beyond the given full paths, so that removed content does not linger.</summary>
    public void Prune(string folder, IEnumerable<string> keep)
    {
        var path = Path.Combine(Output, folder);
        if (!Directory.Exists(path))
        {
            return;
        }

        foreach (var file in Directory.GetFiles(path, "*", SearchOption.AllDirectories).Except(keep.Select(Path.GetFullPath)))
        {
            File.Delete(file);
        }
    }

    /// <summary>Does the work unless it last succeeded with the same inputs; put a version in the name when the format changes.</summary>
    public void WhenChanged(string name, IEnumerable<string> inputs, Action work)
    {
        var stampPath = Path.Combine(Output + ".stamps", name);
        var stamp = Stamp(inputs);
        if (_hadOutput && File.Exists(stampPath) && File.ReadAllText(stampPath) == stamp)
        {
            return;
        }

        var problemsBefore = Problems;
        work();
        if (Problems != problemsBefore)
        {
            return;
        }

        Directory.CreateDirectory(Path.GetDirectoryName(stampPath)!);
        File.WriteAllText(stampPath, stamp);
    }

    /// <summary>Reports a problem in the form that build tools and editors link to.</summary>
    public void Error(string file, int row, string message)
    {
        Interlocked.Increment(ref _problems);
        Console.Error.WriteLine($"{file}({row}): error CONTENT: {message}");
    }

    public void Error(string file, int row, string column, string message) => Error(file, row, $"column '{column}': {message}");

    /// <summary>Reports a fault that the game survives, such as a broken reference: the build goes on, the content tests fail.</summary>
    public void Warning(string file, int row, string message)
    {
        Warnings.Enqueue($"{Path.GetRelativePath(Source, file)}({row}): {message}");
        Console.Error.WriteLine($"{file}({row}): warning CONTENT: {message}");
    }

    private static string Stamp(IEnumerable<string> inputs)
    {
        var facts = inputs.Select(path => new FileInfo(path))
            .Select(file => $"{file.FullName}|{file.Length}|{file.LastWriteTimeUtc.Ticks}");
        return Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(string.Join('\n', facts))));
    }
}
