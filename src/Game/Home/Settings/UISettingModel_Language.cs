namespace Game.Home;

/// <summary>The languages that the player can choose from.</summary>
public static class UISettingModel_Language
{
    /// <summary>The offered rows of the language table, in the order of their ids.</summary>
    public static IReadOnlyList<Collector> TableDatasList =>
        [.. Localization.Collectors.Where(language => language.IsOffered).OrderBy(language => language.ID)];

    /// <summary>The first row stands in for a language that is not offered.</summary>
    public static Collector GetTableDataByType(LanguageType type)
    {
        var abbreviation = LocalizationHelper.LanguageTypeFormat(type);
        return TableDatasList.FirstOrDefault(language => language.Abbreviation == abbreviation) ?? TableDatasList[0];
    }
}
