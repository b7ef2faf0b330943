/*
 * Overwrites single bytes, runs of bytes or a little-endian int in the caller's own array, and
 * returns that same array; each write ends in ReplaceByte, which does the range test.
 */
using System.Buffers.Binary;

namespace Game.Config;

/// <summary>Patches a byte array in place; positions outside it are logged and skipped.</summary>
public static class ByteBufferReplace
{
    public static bool RangeOut(byte[] byteData, int pos) => pos < 0 || pos >= byteData.Length;

    public static byte[] ReplaceByte(byte[] byteData, byte value, int pos)
    {
        if (RangeOut(byteData, pos))
        {
            DebugLog.Error("Range Out");
            return byteData;
        }

        byteData[pos] = value;
        return byteData;
    }

    public static byte[] ReplaceBytes(byte[] byteData, ReadOnlySpan<byte> byteArr, int pos)
    {
        // Each byte is tested by itself, so an int put at position 2 of a 4-byte array stores its
        // two low bytes and logs two errors.
        for (var i = 0; i < byteArr.Length; i++)
        {
            ReplaceByte(byteData, byteArr[i], pos + i);
        }

        return byteData;
    }

    public static byte[] ReplaceInt32(byte[] byteData, int value, int pos)
    {
        Span<byte> bytes = stackalloc byte[sizeof(int)];
        BinaryPrimitives.WriteInt32LittleEndian(bytes, value);
        return ReplaceBytes(byteData, bytes, pos);
    }
}
