using System.Buffers.Binary;
using System.IO.Compression;

namespace Protocol;

/// <summary>One gzip member, the form in which saves, tables and large replies are packed.</summary>
public static class Gzip
{
    private const int SmallestMember = 18;

    public static byte[] Pack(ReadOnlySpan<byte> bytes, CompressionLevel level = CompressionLevel.Fastest)
    {
        using var packed = new MemoryStream();
        using (var gzip = new GZipStream(packed, level))
        {
            gzip.Write(bytes);
        }

        return packed.ToArray();
    }

    public static Stream Open(byte[] packed) => new GZipStream(new MemoryStream(packed), CompressionMode.Decompress);

    /// <summary>The content as UTF-8 text, without a byte-order mark.</summary>
    public static string ReadText(byte[] packed)
    {
        using var reader = new StreamReader(Open(packed));
        return reader.ReadToEnd();
    }

    /// <summary>The unpacked length with which a member ends, true or not; negative when there is none.</summary>
    public static int ClaimedLength(byte[] packed) =>
        packed.Length < SmallestMember ? -1 : BinaryPrimitives.ReadInt32LittleEndian(packed.AsSpan(^sizeof(int)));
}
