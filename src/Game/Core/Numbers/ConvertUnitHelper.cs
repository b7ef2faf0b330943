using System.Collections.Concurrent;
using System.Globalization;

namespace Game.Core;

/// <summary>Number texts with unit letters: A for thousands, B for millions, ... Z, AA, AB and so on.</summary>
public static class ConvertUnitHelper
{
    private const int AlphabetLength = 26;
    private const float UnitSize = 1000;

    private static readonly ConcurrentDictionary<int, string> LettersByUnit = new();

    public static string ConvertUnit(float value, int precision)
    {
        var power = 0;
        while (value >= UnitSize && float.IsFinite(value))
        {
            value /= UnitSize;
            power += OperationData.STEP;
        }

        return value.ToString(OperationData.GetFloatFormat(precision), CultureInfo.CurrentCulture) + FormatPower(power);
    }

    /// <summary>The unit letters of a power of ten; empty below a thousand.</summary>
    public static string FormatPower(int power) =>
        power < OperationData.STEP ? "" : LettersByUnit.GetOrAdd(power / OperationData.STEP, Spell);

    public static string Num2Letter(int number) => ((char)('A' + number - 1)).ToString();

    public static string ForceXDecimalPlaces(float num, int x) => num.ToString("F" + x, CultureInfo.CurrentCulture);

    private static string Spell(int unit) =>
        unit == 0 ? "" : Spell((unit - 1) / AlphabetLength) + Num2Letter(((unit - 1) % AlphabetLength) + 1);
}
