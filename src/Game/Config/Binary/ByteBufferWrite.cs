/*
 * Collects values as little-endian bytes, either in a list that grows or in an array of fixed
 * size. Each value is turned into bytes by Write or WriteString and ends in WriteBytes, which
 * alone picks the store by _useFixedLength. Field order and widths match ByteBufferRead, so data
 * must be read back in the order it was written.
 */
using System.Text;

namespace Game.Config;

/// <summary>A sequential little-endian writer that grows, or that has a fixed size and drops what does not fit.</summary>
public sealed class ByteBufferWrite
{
    private readonly List<byte> _growing = [];
    private readonly byte[] _fixed = [];
    private bool _useFixedLength;
    private int _position;

    public ByteBufferWrite()
    {
    }

    public ByteBufferWrite(int capacity)
    {
        _fixed = new byte[capacity];
        _useFixedLength = true;
    }

    /// <summary>
    /// Only switches the store; bytes already written stay in the other one.
    /// </summary>
    public void SetUseFixedLength(bool value) => _useFixedLength = value;
    /// <summary>
    /// Matters in fixed mode only, as the growing list appends at its end.
    /// </summary>
    public void Seek(int index) => _position = index;
    /// <summary>
    /// Fixed mode hands out the live array at its full capacity, while growing mode gives a new
    /// copy of what was written.
    /// </summary>
    public byte[] GetBytes() => _useFixedLength ? _fixed : [.. _growing];

    public void Clear()
    {
        if (_useFixedLength)
        {
            // Only the position goes back; the bytes stay in the array until they are overwritten.
            _position = 0;
        }
        else
        {
            _growing.Clear();
        }
    }

    public void WriteBytes(ReadOnlySpan<byte> data)
    {
        if (!_useFixedLength)
        {
            _growing.AddRange(data);
        }
        else if (_position >= 0 && _position + data.Length <= _fixed.Length)
        {
            data.CopyTo(_fixed.AsSpan(_position));
            _position += data.Length;
        }
    }

    public void WriteByte(byte value) => Write(value);
    public void WriteSByte(sbyte value) => Write(value);
    public void WriteChar(char value) => Write((ushort)value);
    public void WriteShort(short value) => Write(value);
    public void WriteInt16(short value) => Write(value);
    public void WriteUShort(ushort value) => Write(value);
    public void WriteUInt16(ushort value) => Write(value);
    public void WriteInt32(int value) => Write(value);
    public void WriteUInt32(uint value) => Write(value);
    public void WriteSingle(float value) => Write(BitConverter.SingleToInt32Bits(value));
    public void WriteInt64(long value) => Write(value);
    public void WriteUInt64(ulong value) => Write(value);

    public void WriteVector2(Vector2 vector)
    {
        WriteSingle(vector.X);
        WriteSingle(vector.Y);
    }

    public void WriteVector3(Vector3 vector)
    {
        WriteVector2(new Vector2(vector.X, vector.Y));
        WriteSingle(vector.Z);
    }

    public void WriteVector3Int((int X, int Y, int Z) vector)
    {
        Write(vector.X);
        Write(vector.Y);
        Write(vector.Z);
    }

    /// <summary>Writes the length in bytes, then the text as UTF-8.</summary>
    public void WriteString(string str)
    {
        var bytes = Encoding.UTF8.GetBytes(str);
        // The prefix counts bytes, not characters: "é" is stored as 2 and two bytes. ReadInt32
        // followed by ReadString with that length reads it back.
        Write(bytes.Length);
        WriteBytes(bytes);
    }

    private void Write<T>(T value) where T : IBinaryInteger<T>
    {
        // Eight bytes hold the widest type written here. WriteLittleEndian returns how many it
        // filled, and the slice passes on just those, 2 for a short.
        Span<byte> bytes = stackalloc byte[sizeof(long)];
        WriteBytes(bytes[..value.WriteLittleEndian(bytes)]);
    }
}
