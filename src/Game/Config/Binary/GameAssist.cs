/*
 * Decodes variable-length values from a buffer and loads table files from a folder. ReadGroups
 * gathers the raw bits, Zag restores the sign, and the string and float readers use such an int as
 * their length prefix. A caller adds each returned count to its index to reach the next value.
 */
using System.Buffers.Binary;
using System.Text;

namespace Game.Config;

/// <summary>Readers of CSV lines and of zigzag variable-length values. Each value reader answers the number of bytes it used.</summary>
public static class GameAssist
{
    private const string TableFolder = "table/";
    private const int BitsPerByte = 7;

    public static bool readCsvLine(List<string> splitList, string csvContent, ref int offset) =>
        Csv.ReadLine(splitList, csvContent, ref offset);

    /// <summary>
    /// Even numbers are the positives and odd ones the negatives: 0, 1, 2, 3 become 0, -1, 1, -2.
    /// For 3, the shift gives 1 and the XOR with -1 flips its bits to -2.
    /// </summary>
    public static int Zag(uint ziggedValue) => (int)(ziggedValue >> 1) ^ -(int)(ziggedValue & 1);

    public static long Zag(ulong ziggedValue) => (long)(ziggedValue >> 1) ^ -(long)(ziggedValue & 1);

    public static int ReadInt32Variant(byte[] ioBuffer, int ioIndex, out int value)
    {
        var used = ReadGroups(ioBuffer.AsSpan(ioIndex), maxBytes: 5, out var raw);
        value = Zag((uint)raw);
        return used;
    }

    public static int ReadInt64Variant(byte[] ioBuffer, int ioIndex, out long value)
    {
        // Ten groups hold 70 bits; of the tenth only the lowest bit lands inside the 64.
        var used = ReadGroups(ioBuffer.AsSpan(ioIndex), maxBytes: 10, out var raw);
        value = Zag(raw);
        return used;
    }

    public static int ReadString(byte[] ioBuffer, int ioIndex, out string value)
    {
        var prefix = ReadInt32Variant(ioBuffer, ioIndex, out var length);
        // The bytes 04 68 69 have the prefix 4, which stands for length 2, so the text is "hi" and
        // 3 bytes are used.
        value = Encoding.UTF8.GetString(ioBuffer.AsSpan(ioIndex + prefix, length));
        return prefix + length;
    }

    public static int ReadFloat(byte[] ioBuffer, int ioIndex, out float value)
    {
        var prefix = ReadInt32Variant(ioBuffer, ioIndex, out var length);
        // The value needs four bytes; with a longer length the first four are read and the rest is
        // skipped through the returned count.
        value = BinaryPrimitives.ReadSingleLittleEndian(ioBuffer.AsSpan(ioIndex + prefix, Math.Max(length, sizeof(float))));
        return prefix + length;
    }

    public static bool ReadCsvFile(string fileName, out string csvContent)
    {
        var isRead = ReadBinFile(fileName, out var bytes);
        csvContent = new StreamReader(new MemoryStream(bytes)).ReadToEnd();
        return isRead;
    }

    public static bool ReadBinFile(string fileName, out byte[] binContent)
    {
        var file = new FileInfo(TableFolder + fileName);
        binContent = FileReadWrite.ReadBytes(file.FullName);
        // Exists comes first because Length throws for a missing file.
        return file.Exists && binContent.Length == file.Length;
    }

    private static int ReadGroups(ReadOnlySpan<byte> bytes, int maxBytes, out ulong raw)
    {
        raw = 0;
        var used = 0;
        byte group;
        do
        {
            // The low seven bits come first, and a set high bit announces another byte. AC 02
            // gives 44 + (2 << 7) = 300, which Zag turns into 150.
            group = bytes[used];
            raw |= (ulong)(group & 0x7F) << (BitsPerByte * used++);
        }
        while (group >= 0x80 && used < maxBytes);

        return used;
    }
}
