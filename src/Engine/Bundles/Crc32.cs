/*
 * Works through the data a byte at a time, using a table built once that holds the outcome of
 * eight single-bit steps for each byte value.
 */
namespace Engine;

/// <summary>The checksum of zip archives and PNG pictures.</summary>
public static class Crc32
{
    private const uint Polynomial = 0xEDB88320;

    private static readonly uint[] Table = [.. Enumerable.Range(0, 256).Select(MakeEntry)];

    public static uint Of(ReadOnlySpan<byte> data)
    {
        var crc = uint.MaxValue;
        foreach (var value in data)
        {
            // The shift binds tighter than the xor.
            crc = Table[(byte)(crc ^ value)] ^ crc >> 8;
        }

        // Empty data gives 0.
        return ~crc;
    }

    private static uint MakeEntry(int index)
    {
        var entry = (uint)index;
        for (var bit = 0; bit < 8; bit++)
        {
            entry = (entry & 1) == 0 ? entry >> 1 : entry >> 1 ^ Polynomial;
        }

        return entry;
    }
}
