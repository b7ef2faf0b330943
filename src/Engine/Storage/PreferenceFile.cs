using System.Security.Cryptography;
using System.Text;

namespace Engine;

/// <summary>
/// The file of one preference: a checksum line, then the value. The version before it stays beside it as the last good copy.
/// </summary>
internal sealed class PreferenceFile(string folder, string key)
{
    private const int HeaderLength = 2 * SHA256.HashSizeInBytes + 1;
    private const int ReadableNameLength = 48;

    private readonly string _path = Path.Combine(folder, FileName(key));

    private string BackupPath => _path + ".bak";

    public string? Read(out PreferenceState state)
    {
        state = TryRead(_path, out var value);
        if (state == PreferenceState.Good)
        {
            return value;
        }

        if (TryRead(BackupPath, out value) == PreferenceState.Good)
        {
            Log.Warning($"Preference \"{key}\" was restored from its last good copy.");
        }

        return value;
    }

    /// <summary>At every moment the file holds either the whole old value or the whole new one.</summary>
    public void Write(string value)
    {
        Directory.CreateDirectory(folder);
        var body = Encoding.UTF8.GetBytes(value);
        var temporary = _path + ".tmp";
        using (var stream = new FileStream(temporary, FileMode.Create, FileAccess.Write, FileShare.None))
        {
            stream.Write(Header(body));
            stream.Write(body);
            stream.Flush(flushToDisk: true);
        }

        if (File.Exists(_path))
        {
            File.Replace(temporary, _path, BackupPath);
        }
        else
        {
            File.Move(temporary, _path);
        }
    }

    public void Delete()
    {
        if (Directory.Exists(folder))
        {
            // The copy goes first, or a crash in between would bring an older value back.
            File.Delete(BackupPath);
            File.Delete(_path);
        }
    }

    private static byte[] Header(ReadOnlySpan<byte> body) =>
        Encoding.ASCII.GetBytes(Convert.ToHexStringLower(SHA256.HashData(body)) + "\n");

    // The digest keeps apart keys that differ only in case or in characters a file name cannot hold.
    private static string FileName(string key)
    {
        var readable = string.Concat(key.Take(ReadableNameLength).Select(c => char.IsAsciiLetterOrDigit(c) ? c : '_'));
        return $"{readable}-{Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(key)), 0, 6)}.pref";
    }

    private static PreferenceState TryRead(string path, out string? value)
    {
        value = null;
        if (!File.Exists(path))
        {
            return PreferenceState.Absent;
        }

        try
        {
            var bytes = File.ReadAllBytes(path);
            if (bytes.Length >= HeaderLength && bytes.AsSpan(0, HeaderLength).SequenceEqual(Header(bytes.AsSpan(HeaderLength))))
            {
                value = Encoding.UTF8.GetString(bytes.AsSpan(HeaderLength));
                return PreferenceState.Good;
            }

            var aside = $"{path}.damaged-{DateTime.UtcNow.Ticks}";
            File.Move(path, aside);
            Log.Warning($"A preference file was damaged and has been kept aside as {aside}.");
            return PreferenceState.Damaged;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"Cannot read the preference file {path}: {e.Message}");
            return PreferenceState.Unreadable;
        }
    }
}
