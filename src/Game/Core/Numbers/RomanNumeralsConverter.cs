using System.Text;

namespace Game.Core;

/// <summary>Writes whole numbers in Roman numerals.</summary>
public static class RomanNumeralsConverter
{
    private static readonly (int Value, string Symbol)[] RomanMap =
    [
        (1000, "M"), (900, "CM"), (500, "D"), (400, "CD"), (100, "C"), (90, "XC"),
        (50, "L"), (40, "XL"), (10, "X"), (9, "IX"), (5, "V"), (4, "IV"), (1, "I"),
    ];

    /// <summary>The numeral of a positive number; empty for any other.</summary>
    public static string ArabicToRoman(int number)
    {
        var numeral = new StringBuilder();
        foreach (var (value, symbol) in RomanMap)
        {
            for (; number >= value; number -= value)
            {
                numeral.Append(symbol);
            }
        }

        return numeral.ToString();
    }
}
