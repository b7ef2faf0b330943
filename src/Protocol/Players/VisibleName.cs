using System.Globalization;
using System.Text;

namespace Protocol;

/// <summary>What counts as a name, in the game and on the server: somebody has to be able to see it.</summary>
public static class VisibleName
{
    // Letters and a symbol that leave no mark: the fillers of Korean, and the empty cell of Braille.
    private const string Blanks = "\u115F\u1160\u3164\uFFA0\u2800";

    /// <summary>A typed name without the blanks around it; empty when there is nothing to see.</summary>
    public static string Of(string typed) => typed.EnumerateRunes().Any(IsVisible) ? typed.Trim() : "";

    private static bool IsVisible(Rune letter) => !Blanks.Contains(letter.ToString()) && Rune.GetUnicodeCategory(letter)
        is not (UnicodeCategory.Control or UnicodeCategory.Format or UnicodeCategory.NonSpacingMark
            or UnicodeCategory.SpaceSeparator or UnicodeCategory.LineSeparator or UnicodeCategory.ParagraphSeparator);
}
