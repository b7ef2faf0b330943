/*
 * Checks OperationData, a number held as a float mantissa and a power of ten so that it can go far
 * beyond float and int. The tests cover its normal form, exact arithmetic on whole prices,
 * behaviour at extreme sizes, rounding, text with unit letters, and the forms used for storage and
 * exchange. Comparisons with plain numbers rely on its conversions from int, float and double.
 */
using System.Globalization;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Game.Tests;

public sealed class OperationDataTests : StageTest
{
    /// <summary>
    /// The value stays the same while its form changes: 0.02 with power 5 is 2000, held as 2 and 3.
    /// Zero loses its power. A mantissa may be below 1, as 0.005 becomes 0.5 with exponent -2.
    /// </summary>
    [Theory]
    [InlineData(0, 7, 0, 0)]
    [InlineData(1500, 0, 1.5f, 3)]
    [InlineData(1000, 0, 1, 3)]
    [InlineData(0.5f, 0, 0.5f, 0)]
    [InlineData(0.1f, 0, 1, -1)]
    [InlineData(0.005f, 0, 0.5f, -2)]
    [InlineData(-25, 300, -2.5f, 301)]
    [InlineData(0.02f, 5, 2, 3)]
    public void CreateGivesTheNormalForm(float number, int power, float mantissa, int exponent)
    {
        var value = OperationData.Create(number, power);
        Assert.Equal((mantissa, exponent), (value.number, value.exponent));
    }

    [Fact]
    public void WholePricesAreChargedExactly()
    {
        // The fixed seed repeats the same balances and counts on each run, so a failing price can
        // be reproduced.
        var random = new Random(1);
        for (var price = 1; price <= 100_000; price++)
        {
            var balance = random.Next(price, 100_001);
            var count = random.Next(1, 101);
            OperationData cost = price;
            var change = (OperationData)balance - cost;
            var exact = (int)cost == price && (cost - cost).IsZero && change == balance - price && change + cost == balance;
            // A balance of exactly price times count must cover the computed cost, and one unit
            // less than the price must not. The largest product, 10,000,000, still fits an int.
            var fair = (OperationData)(price * count) >= cost * count && (OperationData)(price - 1) < cost;
            Assert.True(exact && fair, $"price {price}, balance {balance}, count {count}");
        }
    }

    [Fact]
    public void ManySmallPaymentsDoNotDrift()
    {
        // 33,333 payments of 3 make exactly 99,999, so any accumulated rounding error would leave
        // a remainder.
        OperationData balance = 99_999;
        for (var i = 0; i < 33_333; i++)
        {
            balance -= 3;
        }

        Assert.Equal(OperationData.Zero, balance);
    }

    [Fact]
    public void ArithmeticReachesBeyondMachineNumbers()
    {
        var huge = OperationData.Create(1, 500);
        // The added 1 is too small to change the mantissa and vanishes.
        Assert.Equal(huge, huge + 1);
        Assert.Equal(OperationData.Create(1, 1000), huge * huge);
        Assert.Equal(OperationData.Create(1, 50), (OperationData)1e50);
        Assert.Equal(OperationData.Create(2, 3), OperationData.Create(4, 6).Sqrt());
        // An odd exponent cannot simply be halved: the root of 400,000 is about 632.4555.
        Assert.Equal(632.4555f, OperationData.Create(4, 5).Sqrt().ToFloat(), 0.001f);
        Assert.Equal(OperationData.Create(1.2676506f, 30), OperationData.CreateByPow(2, 100));
        // The logarithm has base ten: 1000 times log10 of 9 is about 954.2425.
        Assert.Equal(954.2425f, OperationData.CreateByPow(9, 1000).Log, 0.001f);
        Assert.True(OperationData.Create(1, -400) > OperationData.Zero && -huge < OperationData.Zero);
        Assert.Equal(int.MaxValue, (int)huge);
    }

    [Fact]
    public void DivisionByZeroIsOneAndLogged()
    {
        Assert.Equal(OperationData.One, (OperationData)5 / OperationData.Zero);
        Assert.StartsWith(" Single is not Normal", Assert.Single(Errors));
    }

    /// <summary>
    /// Small amounts are cut toward zero, so -2.5 gives -2, but 6.9999 counts as 7. At 123456.7 the
    /// fraction is kept.
    /// </summary>
    [Theory]
    [InlineData(12345.9f, 12345)]
    [InlineData(123456.7f, 123456.7f)]
    [InlineData(-2.5f, -2)]
    [InlineData(6.9999f, 7)]
    public void RoundDropsTheFractionOfSmallAmounts(float value, float rounded) =>
        Assert.Equal((OperationData)rounded, ((OperationData)value).Round());

    /// <summary>
    /// Each letter stands for three powers of ten and counts like spreadsheet columns: 78 is 26
    /// steps, hence Z, 81 is AA, 2106 is 702 steps, hence ZZ, and 2109 is AAA.
    /// </summary>
    [Theory]
    [InlineData(0, 0, "0")]
    [InlineData(999, 0, "999")]
    [InlineData(12340, 0, "12.34A")]
    [InlineData(-1500, 0, "-1.5A")]
    [InlineData(2, 6, "2B")]
    [InlineData(1, 78, "1Z")]
    [InlineData(1, 81, "1AA")]
    [InlineData(1, 2106, "1ZZ")]
    [InlineData(1, 2109, "1AAA")]
    [InlineData(0.05f, 0, "0.05")]
    [InlineData(5, -7, "0")]
    public void TextHasUnitLetters(float number, int power, string text)
    {
        // The expected texts use a decimal point, which the machine's own culture might replace.
        CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
        Assert.Equal(text, OperationData.Create(number, power).ToString());
    }

    [Fact]
    public void StoredAndSentFormsRoundTrip()
    {
        var value = OperationData.Create(1.5f, 4);
        Assert.Equal("""{"number":1.5,"power":4}""", value.ToJson());
        Assert.Equal(value, JsonConvert.DeserializeObject<OperationData>(value.ToJson()));
        Assert.Equal(value, OperationData.ReadJsonData(JObject.Parse("""{"number":"15","power":3}""")));
        // Without a power the whole value reads as zero, not as 15.
        Assert.Equal(OperationData.Zero, OperationData.ReadJsonData(JObject.Parse("""{"number":15}""")));
        Assert.Equal(value, OperationData.ReadRTSOperationData(value.ToRTSOperationData()));
        // The fight form has an integer mantissa, so 1.5 with power 4 travels as 15 with power 3.
        Assert.Equal((15, 3), (value.ToFightData().Number, value.ToFightData().Power));
        Assert.Equal(value, (OperationData)value.ToFightData());
    }
}
