using System.Globalization;

namespace Game.Home;

/// <summary>The texts of the help, which have a table of their own.</summary>
public sealed class UIGameHelp : ITableCache
{
    private readonly Dictionary<string, LocalizationHelpTableData> _texts = [];

    /// <summary>A key without a text comes back as it is, and so does a text that is no valid format.</summary>
    public static string Format(string key, params object?[] args)
    {
        if (!TableCache.Get<UIGameHelp>()._texts.TryGetValue(key, out var row))
        {
            return key;
        }

        var text = InCurrentLanguage(row);
        try
        {
            return string.Format(CultureInfo.CurrentCulture, text, args);
        }
        catch (FormatException)
        {
            return text;
        }
    }

    public void CacheConfig()
    {
        foreach (var row in Rows<LocalizationHelpTableData>.All)
        {
            _texts[row.TextKey] = row;
        }
    }

    private static string InCurrentLanguage(LocalizationHelpTableData row) =>
        LocalizationHelper.Pick(Localization.GetLanguageType(), row.Korean, row.Japanese, row.Chinese, row.English);
}
