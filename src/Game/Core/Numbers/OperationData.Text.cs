using System.Globalization;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Game.Core;

// The display text and the JSON form.
public readonly partial struct OperationData
{
    private const int DefaultPrecision = 2;
    private const int MaxPrecision = 7;
    private const int LongestDigits = 64;

    private static readonly string[] FloatFormats =
        [.. Enumerable.Range(0, MaxPrecision + 1).Select(digits => "0." + new string('#', digits))];

    public static string GetFloatFormat(int precision) => FloatFormats[Math.Clamp(precision, 0, MaxPrecision)];

    /// <summary>Reads {"number", "power"}; an unreadable member counts as 0, a missing one gives zero and an error line.</summary>
    public static OperationData ReadJsonData(JToken? json)
    {
        if (json is not JObject members || members["number"] is not JValue mantissa || members["power"] is not JValue power)
        {
            DebugLog.Error($"Not a big number: {json?.ToString(Formatting.None)}");
            return Zero;
        }

        var invariant = CultureInfo.InvariantCulture;
        return Create(
            float.TryParse(mantissa.ToString(invariant), invariant, out var num) ? num : 0,
            int.TryParse(power.ToString(invariant), invariant, out var exp) ? exp : 0);
    }

    public string ToJson() => FastJsonSerializer.Serialize(this);

    public override string ToString() => ToString(DefaultPrecision);

    public string ToString1(int precision = DefaultPrecision) => ToString(precision);

    /// <summary>The amount with unit letters and at most <paramref name="precision"/> decimals: 1500 is "1.5A".</summary>
    public string ToString(int precision)
    {
        Span<char> digits = stackalloc char[LongestDigits];
        var shown = exponent < 0 ? ToFloat() : Number;
        shown.TryFormat(digits, out var length, GetFloatFormat(precision), CultureInfo.CurrentCulture);
        return string.Concat(digits[..length], ConvertUnitHelper.FormatPower(Exponent));
    }
}
