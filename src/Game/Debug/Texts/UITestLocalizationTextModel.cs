using System.Text;

namespace Game.Debug;

/// <summary>Every text of the offered languages, and the characters of the help in each.</summary>
public sealed class UITestLocalizationTextModel
{
    private static readonly (LanguageType Type, Func<LocalizationHelpTableData, string> Text)[] HelpColumns =
    [
        (LanguageType.TC, help => help.Chinese), (LanguageType.EN, help => help.English),
        (LanguageType.KO, help => help.Korean), (LanguageType.JA, help => help.Japanese),
    ];

    private readonly Dictionary<string, List<UITestLocalizationTextTableData>> _texts = UISettingModel_Language.TableDatasList.ToDictionary(
        language => language.FromTable,
        language => TableDatas.GetRows(Localization.TablePrefix)
            .Select(row => new UITestLocalizationTextTableData(row.IntID, row.Text("TextKey"), row.Text(language.FromTable))).ToList());

    /// <summary>The distinct characters of the help by language, as they are first met.</summary>
    public IReadOnlyDictionary<LanguageType, List<Rune>> GameHelpTableDataCharsDic { get; } = HelpColumns.ToDictionary(
        column => column.Type,
        column => Rows<LocalizationHelpTableData>.All.SelectMany(help => column.Text(help).EnumerateRunes()).Distinct().ToList());

    /// <summary>In table order; a language that is not offered gets the first one's.</summary>
    public IReadOnlyList<UITestLocalizationTextTableData> TextsOf(LanguageType type) =>
        _texts[UISettingModel_Language.GetTableDataByType(type).FromTable];

    /// <summary>The characters of the name under which the settings offer a language.</summary>
    public static IEnumerable<Rune> GetLanguageCharArray(LanguageType type) =>
        UISettingModel_Language.GetTableDataByType(type).LanguageContent.EnumerateRunes();
}
