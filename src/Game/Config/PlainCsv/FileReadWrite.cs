/*
 * Wraps whole-file access so that callers test a result instead of catching exceptions. Reads
 * answer a missing file with empty content and log nothing; other access goes through Attempt,
 * which logs the expected failures.
 */
using System.Text;

namespace Game.Config;

/// <summary>Reads and writes whole files; a failure is logged and answered with false or with nothing.</summary>
public static class FileReadWrite
{
    public static bool Write(string path, string text) => Write(path, Encoding.UTF8.GetBytes(text));

    public static bool Write(string path, byte[] bytes) => Attempt(false, () =>
    {
        // WriteAllBytes does not create folders; the full path gives even a bare file name a
        // parent folder.
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        File.WriteAllBytes(path, bytes);
        return true;
    });

    public static string Read(string path) => File.Exists(path) ? Attempt("", () => File.ReadAllText(path)) : "";

    public static byte[] ReadBytes(string path) => File.Exists(path) ? Attempt([], () => File.ReadAllBytes(path)) : [];

    /// <summary>
    /// Exceptions outside the filter still reach the caller.
    /// </summary>
    private static T Attempt<T>(T failure, Func<T> access)
    {
        try
        {
            return access();
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or ArgumentException)
        {
            DebugLog.Error(error.Message);
            return failure;
        }
    }
}
