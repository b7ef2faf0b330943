using System.Globalization;

namespace Game.UI;

/// <summary>A place to type a whole number, in digits of any width or script.</summary>
public sealed class NumberField : TextField
{
    public NumberField() => SelectsOnPress = true;

    /// <summary>Shows the amount that counts, but leaves a lower one alone that is still being typed.</summary>
    public void ShowAmount(int amount)
    {
        if (!IsFocused || (long.TryParse(Value, out var typed) && typed > amount))
        {
            SetSilently($"{amount}");
        }
    }

    /// <summary>The digits of a text as plain ones, without anything else.</summary>
    public static string DigitsOf(string text) =>
        string.Concat(text.Select(CharUnicodeInfo.GetDecimalDigitValue).Where(digit => digit >= 0));

    protected override string Accept(string typed) => DigitsOf(typed);
}
