namespace Game.Config;

/// <summary>
/// A Korean particle depends on the sound before it, which a text with placeholders cannot know. Such a text names both forms, as in
/// "{0}을(를)", and loses the wrong one once it is filled. After Latin letters, whose sound is anybody's guess, both stay.
/// </summary>
internal static class KoreanParticles
{
    private const string DigitNames = "영일이삼사오육칠팔구";
    private const int Finals = 28;
    private const int FinalL = 8;

    private static readonly (string Both, string AfterConsonant, string AfterVowel)[] Particles =
        [("을(를)", "을", "를"), ("이(가)", "이", "가"), ("은(는)", "은", "는"), ("와(과)", "과", "와"), ("(으)로", "으로", "로")];

    public static string Choose(string text)
    {
        foreach (var (both, afterConsonant, afterVowel) in text.Contains(')') ? Particles : [])
        {
            for (var at = text.IndexOf(both, StringComparison.Ordinal); at >= 0; at = text.IndexOf(both, at + 1, StringComparison.Ordinal))
            {
                if (FinalSound(text.AsSpan(0, at)) is { } final)
                {
                    var isOpen = final == 0 || (final == FinalL && afterVowel == "로");
                    text = string.Concat(text.AsSpan(0, at), isOpen ? afterVowel : afterConsonant, text.AsSpan(at + both.Length));
                }
            }
        }

        return text;
    }

    /// <summary>The number of the consonant that ends a word, tags aside; 0 for a vowel, null where the sound is unknown.</summary>
    private static int? FinalSound(ReadOnlySpan<char> word)
    {
        while (word is [.., '>'] && word.LastIndexOf('<') is >= 0 and var tag)
        {
            word = word[..tag];
        }

        var last = word.IsEmpty ? ' ' : word[^1];
        last = char.IsAsciiDigit(last) ? DigitNames[last - '0'] : last;
        return last is >= '가' and <= '힣' ? (last - '가') % Finals : null;
    }
}
