/*
 * Pins down how bytes are written, read and converted, mostly at the edges: input that is too
 * short, too long or malformed. Each test feeds a codec with known bytes and compares the result
 * with values worked out by hand. Numbers are little-endian throughout, and depending on the
 * codec, input that does not fit is skipped, flagged or refused with an exception.
 */
namespace Game.Tests;

public sealed class ByteCodecTests
{
    [Fact]
    public void WhatIsWrittenReadsBackAndReadsPastTheEndStayInPlace()
    {
        var writer = new ByteBufferWrite();
        writer.WriteString("怪獣");
        writer.WriteVector2(new Vector2(1.5f, -2));
        writer.WriteInt16(-2);
        var reader = new ByteBufferRead(writer.GetBytes());

        // The string is preceded by its length, which has to be read first and passed on.
        Assert.Equal("怪獣", reader.ReadString(reader.ReadInt32()));
        Assert.Equal(new Vector2(1.5f, -2), reader.ReadVector2());
        // Only the 2 bytes of the Int16 are left, too few for an Int32. The read gives 0, sets
        // outRange and does not move on, so the same 2 bytes can still be read afterwards.
        Assert.Equal((0, 1, 2), (reader.ReadInt32(), reader.outRange, reader.Residue));
        Assert.Equal([0xFE, 0xFF], reader.ReadBytes(2));
    }

    [Fact]
    public void AFixedWriterDropsWhatDoesNotFitAndAPatchSkipsWhatLiesOutside()
    {
        var writer = new ByteBufferWrite(4);
        writer.WriteInt32(1);
        writer.WriteInt32(2);

        // The writer is full after the first number. The patch would put 4, 3, 2, 1 at positions 2
        // to 5, but the array ends at 3, so the last two are skipped.
        Assert.Equal([1, 0, 4, 3], ByteBufferReplace.ReplaceInt32(writer.GetBytes(), 0x01020304, 2));
    }

    [Theory]
    [InlineData("AC02", 150)]
    [InlineData("01", -1)]
    [InlineData("FEFFFFFFFF", int.MaxValue)]
    public void VariableLengthIntegersAreZigzagDecoded(string hex, int expected) =>
        Assert.Equal((hex.Length / 2, expected), (GameAssist.ReadInt32Variant(Convert.FromHexString(hex), 0, out var value), value));

    [Theory]
    [InlineData("01000000" + "0C000000" + "02000000" + "7B7D", "7B7D")]
    [InlineData("01000000" + "0C000000" + "03000000" + "7B7D", null)]
    [InlineData("FFFFFF7F", null)]
    public void TheTreeContainerNeverReadsOutsideItself(string hex, string? tree)
    {
        string? delivered = null;

        var error = Record.Exception(() =>
            BehaviorAnalysisBin.AnalysisData(Convert.FromHexString(hex), block => delivered = Convert.ToHexString(block)));

        Assert.Equal((tree, tree == null), (delivered, error is InvalidDataException));
    }

    [Fact]
    public void APlainTableKeepsQuotedLineBreaksAndSkipsLinesWithoutAKey()
    {
        var table = new TableData();

        // The line starting with "note" has no numeric key and is skipped. Row 1 has no cell for
        // B, which reads as an empty string.
        table.SetData("id,A,B\r\nnote,x\n1,\"a\n\"\"b\"\n2,c,d");

        Assert.Equal([1, 2], table.GetKeyList());
        Assert.Equal(("a\n\"b", "", "d"), (table.GetData(1, "A"), table.GetData(1, "B"), table.GetData(2, "B")));
    }

    [Fact]
    public void ValuesBecomeLittleEndianBytesInTheCallersArrayWhenItIsLongEnough()
    {
        var bytes = new byte[4];
        var given = bytes;

        Bit.BitConverter.GetBytes('怪', ref bytes);
        Assert.Same(given, bytes);
        Assert.Equal("2A-60-00-00", Bit.BitConverter.ToString(bytes!));

        // A double needs 8 bytes and the array has 4, so the caller's variable is given a longer
        // one. That is why it is passed by ref.
        Bit.BitConverter.GetBytes(-1.5, ref bytes);
        Assert.Equal((-1.5, 0xBFF8), (Bit.BitConverter.ToDouble(bytes!, 0), (int)Bit.BitConverter.ToUInt16(bytes!, 6)));
    }

    /// <summary>
    /// A start equal to the array's length is refused even for 0 bytes. The last length is the
    /// first whose three characters per byte, 2147483649, exceed the largest int.
    /// </summary>
    [Theory]
    [InlineData(0, 3, "00-0F-FF")]
    [InlineData(2, 0, "")]
    [InlineData(3, 0, "ArgumentOutOfRange startIndex")]
    [InlineData(-1, 1, "ArgumentOutOfRange startIndex")]
    [InlineData(1, 3, "Arg_ArrayPlusOffTooSmall")]
    [InlineData(0, -1, "ArgumentOutOfRange length")]
    [InlineData(0, 715827883, "ArgumentOutOfRange length")]
    public void BytesAreWrittenAsHexadecimalPairsWithinTheirArray(int start, int length, string expected)
    {
        string? text = null;

        var error = Record.Exception(() => text = Bit.BitConverter.ToString([0, 15, 255], start, length));

        Assert.Equal(expected, text ?? error?.Message);
    }
}
