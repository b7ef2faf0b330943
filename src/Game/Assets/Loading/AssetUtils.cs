using System.Security.Cryptography;
using System.Text;

namespace Game.Assets;

/// <summary>The digests of the file summaries, MD5 as 32 lower-case hexadecimal digits, and the walks of the asset runtime.</summary>
public static partial class AssetUtils
{
    public static readonly UTF8Encoding utf8 = new(encoderShouldEmitUTF8Identifier: false);

    /// <summary>Empty for a missing file, which therefore never matches a summary.</summary>
    public static string GetLargeFileMD5(string path)
    {
        if (!File.Exists(path))
        {
            return "";
        }

        using var stream = File.OpenRead(path);
        return Convert.ToHexStringLower(MD5.HashData(stream));
    }

    public static string GetMD5(string path) => GetMD5(File.ReadAllBytes(path));

    public static string GetMD5(byte[]? data) => data == null ? "" : Convert.ToHexStringLower(MD5.HashData(data));
}
