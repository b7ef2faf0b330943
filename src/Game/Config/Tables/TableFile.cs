using System.IO.Compression;
using System.Security.Cryptography;

namespace Game.Config;

/// <summary>The form of a packed table: UTF-8 CSV, then gzip, then AES-256-CBC with the key and vector of the settings.</summary>
public static class TableFile
{
    private const int GzipGreatestRatio = 1032;

    private static byte[] Vector => Convert.FromBase64String(AppSettings.Get("tables.iv"));

    public static byte[] Encode(ReadOnlySpan<byte> text)
    {
        using var aes = CreateCipher();
        return aes.EncryptCbc(Gzip.Pack(text, CompressionLevel.Optimal), Vector);
    }

    /// <summary>The text of a table file; a damaged or truncated one raises an error.</summary>
    public static byte[] Decode(byte[] file)
    {
        using var aes = CreateCipher();
        var compressed = aes.DecryptCbc(file, Vector);

        // A gzip stream ends with the length of its content, which sizes the buffer and tells a complete stream from a cut one.
        var length = Gzip.ClaimedLength(compressed);
        if (length < 0 || length / GzipGreatestRatio > compressed.Length)
        {
            throw new InvalidDataException("The table file is incomplete.");
        }

        var text = GC.AllocateUninitializedArray<byte>(length);
        using var gzip = Gzip.Open(compressed);
        gzip.ReadExactly(text);
        return gzip.ReadByte() < 0 ? text : throw new InvalidDataException("The table file is longer than it claims.");
    }

    private static Aes CreateCipher()
    {
        var aes = Aes.Create();
        aes.Key = Convert.FromBase64String(AppSettings.Get("tables.key"));
        return aes;
    }
}
