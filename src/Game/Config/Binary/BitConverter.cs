/*
 * Converts numbers to and from byte arrays in little-endian order and prints bytes as hexadecimal
 * text. Floating-point values travel as the integer with the same bits, so the integer paths
 * settle their byte order too. Unsigned reads and ToChar reuse the signed read of the same width
 * and cast its result. No state is kept. A numeric read that runs past the array throws
 * ArgumentOutOfRangeException, while ToBoolean and ToString test their arguments themselves and
 * throw ArgumentException.
 */
using System.Buffers.Binary;
using static System.BitConverter;

namespace Bit;

/// <summary>Values to little-endian bytes and back, whatever the machine's own byte order.</summary>
public static class BitConverter
{
    // Each byte takes three characters of a text.
    private const int TooLongForText = (int.MaxValue / 3) + 1;
    private const string StartOutOfRange = "ArgumentOutOfRange startIndex";

    public static bool IsLittleEndian => System.BitConverter.IsLittleEndian;

    /// <summary>Stores the bytes at the start of <paramref name="result"/>, which is replaced only when it is too short.</summary>
    public static void GetBytes<T>(T value, ref byte[]? result) where T : IBinaryInteger<T>
    {
        // GetByteCount is the width of the type, 4 for an int, so a buffer of 8 bytes is reused
        // and its last four keep their old contents.
        if (result == null || result.Length < value.GetByteCount())
        {
            result = new byte[value.GetByteCount()];
        }

        value.WriteLittleEndian(result);
    }

    public static void GetBytes(float value, ref byte[]? result) => GetBytes(SingleToInt32Bits(value), ref result);

    public static void GetBytes(double value, ref byte[]? result) => GetBytes(DoubleToInt64Bits(value), ref result);

    public static byte[] GetBytes(float value) => NewBytes(SingleToInt32Bits(value));

    public static byte[] GetBytes(double value) => NewBytes(DoubleToInt64Bits(value));

    public static char ToChar(byte[] value, int startIndex) => (char)ToUInt16(value, startIndex);

    public static short ToInt16(byte[] value, int startIndex) => BinaryPrimitives.ReadInt16LittleEndian(value.AsSpan(startIndex));

    /// <summary>
    /// The cast keeps the bits: FF FF is read as -1 and becomes 65535.
    /// </summary>
    public static ushort ToUInt16(byte[] value, int startIndex) => (ushort)ToInt16(value, startIndex);

    public static int ToInt32(byte[] value, int startIndex) => BinaryPrimitives.ReadInt32LittleEndian(value.AsSpan(startIndex));

    public static uint ToUInt32(byte[] value, int startIndex) => (uint)ToInt32(value, startIndex);

    public static long ToInt64(byte[] value, int startIndex) => BinaryPrimitives.ReadInt64LittleEndian(value.AsSpan(startIndex));

    public static ulong ToUInt64(byte[] value, int startIndex) => (ulong)ToInt64(value, startIndex);

    public static float ToSingle(byte[] value, int startIndex) => Int32BitsToSingle(ToInt32(value, startIndex));

    public static double ToDouble(byte[] value, int startIndex) => Int64BitsToDouble(ToInt64(value, startIndex));

    public static bool ToBoolean(byte[] value, int startIndex)
    {
        ArgumentNullException.ThrowIfNull(value);
        // A byte other than zero is true, so 2 counts as well as 1.
        return ByteBufferReplace.RangeOut(value, startIndex) ? throw new ArgumentException(StartOutOfRange) : value[startIndex] != 0;
    }

    /// <summary>
    /// A null array counts as length 0 here, so that the overload below can raise the
    /// ArgumentNullException.
    /// </summary>
    public static string ToString(byte[] value, int startIndex = 0) => ToString(value, startIndex, (value?.Length ?? 0) - startIndex);

    /// <summary>Two hexadecimal digits for each byte, as in "01-AB".</summary>
    public static string ToString(byte[]? value, int startIndex, int length)
    {
        ArgumentNullException.ThrowIfNull(value);
        // The first failing test names the problem. Start 0 skips the range test, so an empty
        // array with length 0 gives an empty text. Subtracting the length keeps the sum from
        // overflowing: for 4 bytes, start 2 and length 3, 2 > 1 is refused.
        var problem =
            startIndex != 0 && ByteBufferReplace.RangeOut(value, startIndex) ? StartOutOfRange
            : length is < 0 or >= TooLongForText ? "ArgumentOutOfRange length"
            : startIndex > value.Length - length ? "Arg_ArrayPlusOffTooSmall"
            : null;
        return problem == null ? System.BitConverter.ToString(value, startIndex, length) : throw new ArgumentException(problem);
    }

    public static char GetHexValue(int i) => (char)(i < 10 ? '0' + i : 'A' + i - 10);

    public static long DoubleToInt64Bits(double value) => System.BitConverter.DoubleToInt64Bits(value);

    public static double Int64BitsToDouble(long value) => System.BitConverter.Int64BitsToDouble(value);

    private static byte[] NewBytes<T>(T value) where T : IBinaryInteger<T>
    {
        // Starting from null makes GetBytes allocate exactly the width of the value, so the result
        // is not null.
        byte[]? bytes = null;
        GetBytes(value, ref bytes);
        return bytes!;
    }
}
