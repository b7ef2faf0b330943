using System.Globalization;
using System.IO.Compression;

public sealed class UtilityTests : StageTest
{
    [Fact]
    public void CompressedJsonIsGzipOfThePlainTextWithoutByteOrderMark()
    {
        var value = new { Name = "怪獣", Levels = new[] { 1, 2 } };
        var packed = new MemoryStream(Convert.FromBase64String(FastJsonSerializer.SerializeWithCompress(value)));
        var plain = new MemoryStream();
        new GZipStream(packed, CompressionMode.Decompress).CopyTo(plain);
        Assert.Equal("""{"Name":"怪獣","Levels":[1,2]}"""u8.ToArray(), plain.ToArray());
    }

    [Theory]
    [InlineData(0, 0, 0)]
    [InlineData(3, 1, 3)]
    [InlineData(4, 3, 3)]
    [InlineData(9, 4, 4)]
    public void BoundsEncloseTheEqualElements(int value, int lower, int upper)
    {
        int[] sorted = [1, 3, 3, 5];
        Assert.Equal((lower, upper), (sorted.LowerBound(value, (a, b) => a - b), sorted.UpperBound(value, (a, b) => a - b)));
    }

    [Fact]
    public void NumberTexts()
    {
        CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
        float[] amounts = [1000, 2_500_000, 12.5f, -5000];
        Assert.Equal(["1A", "2.5B", "12.5", "-5000"], amounts.Select(x => ConvertUnitHelper.ConvertUnit(x, 2)));
        Assert.Equal(["", "IV", "MCMXCIV", "MMMM"], new[] { 0, 4, 1994, 4000 }.Select(RomanNumeralsConverter.ArabicToRoman));
        Assert.Equal([0, 1000.5f, 0], new[] { "", "1,000.5", "many" }.Select(FF.stof));
        Assert.Single(Errors);
    }
}
