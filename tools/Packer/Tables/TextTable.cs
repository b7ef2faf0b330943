/*
 * Merges the text files into one table and compares each language with the English text. Read does
 * both and only warns, so the build goes on with gaps. ToCsv then writes a row for each key and
 * lets Text fill an empty cell from the English one.
 */
using System.Text.RegularExpressions;

namespace Packer;

/// <summary>Makes the game's one text table from the files of "texts", and checks that every text is whole in every language.</summary>
public static partial class TextTable
{
    private static readonly string[] Languages = ["en", "ja", "ko", "tc"];

    public static SourceTable Read(PackContext context)
    {
        var texts = new SourceTable(Localization.TablePrefix);
        foreach (var path in context.Files("texts", "*.csv"))
        {
            texts.Merge(new SourceFile(path, context), context);
        }

        foreach (var key in texts.Rows.Keys)
        {
            Check(texts, key, context);
        }

        return texts;
    }

    /// <summary>
    /// The ID is the row's position counted from 1, so adding or removing a text can shift the IDs
    /// of others. The key is what stays the same.
    /// </summary>
    public static byte[] ToCsv(SourceTable texts) => SourceTable.ToCsv(
        ["ID", "TextKey", .. Languages],
        texts.Rows.Keys.Select((key, index) =>
            (string[])[$"{index + 1}", key, .. Languages.Select(language => Text(texts, key, language))]));

    private static string Text(SourceTable texts, string key, string language)
    {
        var text = texts.Cell(key, language) is { Length: > 0 } own ? own : texts.Cell(key, Languages[0]);
        return text.Replace("\\n", "<br>");
    }

    /// <summary>
    /// A row without cells has no file and line to report, so it is passed over.
    /// </summary>
    private static void Check(SourceTable texts, string key, PackContext context)
    {
        if (texts.Rows[key].Values.FirstOrDefault() is not { } place)
        {
            return;
        }

        var english = Placeholders(texts.Cell(key, Languages[0]));
        foreach (var language in Languages)
        {
            var text = texts.Cell(key, language);
            if (string.IsNullOrWhiteSpace(text))
            {
                context.Warning(place.File, place.Line, $"column '{language}': \"{key}\" has no text");
            }
            else if (!Placeholders(text).SetEquals(english))
            {
                context.Warning(place.File, place.Line, $"column '{language}': \"{key}\" has other placeholders than its English text");
            }
        }
    }

    /// <summary>
    /// Collects the numbers as a set, so order, repeats and formats don't count: "{0} of {1}" and
    /// "{1:N0}: {0}" both give 0 and 1.
    /// </summary>
    private static HashSet<string> Placeholders(string text) => [.. Placeholder().Matches(text).Select(match => match.Groups[1].Value)];

    [GeneratedRegex(@"\{(\d+)")]
    private static partial Regex Placeholder();
}
