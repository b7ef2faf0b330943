/*
 * Reads numbers, vectors, bytes and UTF-8 text one after another from a byte array. The multi-byte
 * reads go through Take and the single-byte ones through TakeByte; both ask IsOutRange first and
 * advance the position only when the read fits. Since a refused read answers zeros that look like
 * data, a caller tells the two apart by outRange, which neither ResetData nor Clear sets back.
 */
using System.Text;
using static System.Buffers.Binary.BinaryPrimitives;

namespace Game.Config;

/// <summary>A sequential little-endian reader. A read that would pass the end answers zeros, stays in place and is counted.</summary>
public sealed class ByteBufferRead(byte[]? data = null)
{
    /// <summary>
    /// The constructor copies its argument, whereas ResetData keeps the caller's array, so the
    /// Replace methods then change that array as well.
    /// </summary>
    private byte[] _data = [.. data ?? []];
    private int _position;

    /// <summary>How many reads were refused so far.</summary>
    public int outRange { get; private set; }

    public int Length => _data.Length;
    public int Residue => Length - _position;

    public byte[] GetBytes() => _data;
    public int SeekIndex() => _position;
    public bool IsReadEnd() => _position >= Length;
    public void Seek(int pos) => _position = Math.Clamp(pos, 0, Length);
    /// <summary>
    /// Moves without clamping, unlike Seek, so Residue can turn negative; the next read is then
    /// refused.
    /// </summary>
    public void ReadCount(int count) => _position += count;
    public void Clear() => ResetData([]);

    /// <summary>Reads the given array itself, from its start.</summary>
    public void ResetData(byte[] bytes)
    {
        _data = bytes;
        _position = 0;
    }

    public bool IsOutRange(int start, int length)
    {
        // The sum is taken as long so that a huge length cannot wrap round. With 10 bytes, start 8
        // and length 4 end at 12 and are refused. The call itself raises the count, so it is no
        // free probe.
        var end = (long)start + length;
        if (start >= 0 && end <= Length)
        {
            return false;
        }

        outRange++;
        DebugLog.Error($"Out of Range Bytes: totalSize:{Length} readSize:{end} outRange:{outRange}");
        return true;
    }

    public byte ReadByte() => TakeByte("Oot Range:");
    public sbyte ReadSByte() => (sbyte)TakeByte("Out Range:");
    public char ReadChar() => (char)ReadUInt16();
    public short ReadShort() => ReadInt16();
    public short ReadInt16() => ReadInt16LittleEndian(Take(sizeof(short)));
    public ushort ReadUInt16() => ReadUInt16LittleEndian(Take(sizeof(ushort)));
    public int ReadInt32() => ReadInt32LittleEndian(Take(sizeof(int)));
    public uint ReadUInt32() => ReadUInt32LittleEndian(Take(sizeof(uint)));
    public float ReadSingle() => ReadSingleLittleEndian(Take(sizeof(float)));
    public long ReadInt64() => ReadInt64LittleEndian(Take(sizeof(long)));
    public ulong ReadUInt64() => ReadUInt64LittleEndian(Take(sizeof(ulong)));
    /// <summary>
    /// Arguments are evaluated from left to right, which makes X the first value in the data.
    /// </summary>
    public Vector2 ReadVector2() => new(ReadSingle(), ReadSingle());
    public System.Numerics.Vector3 ReadVector3() => new(ReadSingle(), ReadSingle(), ReadSingle());
    public (int X, int Y, int Z) ReadVector3Int() => (ReadInt32(), ReadInt32(), ReadInt32());
    public byte[] ReadBytes(int length) => Take(length).ToArray();
    public string ReadString(int length) => Encoding.UTF8.GetString(Take(length));

    public void ReplaceByte(byte value, int pos) => ByteBufferReplace.ReplaceByte(_data, value, pos);
    public void ReplaceBytes(byte[] byteArr, int pos) => ByteBufferReplace.ReplaceBytes(_data, byteArr, pos);

    private byte TakeByte(string complaint)
    {
        if (!IsOutRange(_position, sizeof(byte)))
        {
            return _data[_position++];
        }

        DebugLog.Error(complaint + _position);
        return 0;
    }

    private ReadOnlySpan<byte> Take(int length)
    {
        if (IsOutRange(_position, length))
        {
            // The zeros have the requested length, so a refused ReadString(3) gives three NUL
            // characters, not an empty text.
            return new byte[length];
        }

        _position += length;
        return _data.AsSpan(_position - length, length);
    }
}
