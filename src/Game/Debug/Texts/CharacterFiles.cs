/*
 * Collects the distinct characters of the localized texts, adds those of the help and of the
 * language names, and writes them to files by language. UpdateFile handles one language;
 * UpdateAllFiles calls it for each offered one and reuses the returned lists for the combined
 * files. Characters are held as runes, so one that takes two UTF-16 units stays whole.
 */
using System.Text;

namespace Game.Debug;

/// <summary>Writes the characters that the texts use to files, from which fonts are cut. They lie below the data folder.</summary>
public sealed class CharacterFiles(UITestLocalizationTextModel texts)
{
    /// <summary>
    /// Must stay relative: Path.Combine would drop the data folder before a rooted path.
    /// </summary>
    public const string CharactersFilePath = "Assets/SubAssets/Rew/Font/AllCharactersFiles/";

    private const string FileSuffix = "_all_characters.txt";
    private const string AllCharactersFile = "all_characters.txt";
    private const string EN_TC_AllCharactersFile = "en_tc_all_characters.txt";
    private const string PureFileSuffix = "_pure_characters.txt";

    private static readonly Rune[] ExtraCharacterArray = [new('∞')];
    private static readonly LanguageType[] BaseLanguages = [LanguageType.EN, LanguageType.TC];

    public static string Folder => Path.Combine(Device.Current.DataFolder, CharactersFilePath);

    /// <summary>Writes the file of one language, and answers a line about it.</summary>
    public string UpdateFile(LanguageType type, out List<Rune> content)
    {
        // The language's own name is added because the settings show it, and it need not occur in
        // the texts. Order sorts by code point.
        content = [.. GetAllUsedCharacters(type).Concat(UITestLocalizationTextModel.GetLanguageCharArray(type)).Order()];
        Write(FileOf(type, FileSuffix), content);
        return $"<color=#FFCD36>{type}</color>--->>>---<color=#27B0BC>{string.Concat(content)}</color>";
    }

    /// <summary>Writes the files of every offered language, of all together, and of what each has beyond English and Chinese.</summary>
    public string UpdateAllFiles()
    {
        var lines = new StringBuilder();
        var contents = new Dictionary<LanguageType, List<Rune>>();
        foreach (var language in UISettingModel_Language.TableDatasList)
        {
            var type = LocalizationHelper.Convert2LanguageType(language.Abbreviation);
            lines.Append(UpdateFile(type, out var content)).Append('\n');
            contents[type] = content;
        }

        var extra = GetExtraCharacterArray(texts.GameHelpTableDataCharsDic.Keys);
        // Except removes what the extra characters already hold, so the two parts do not overlap.
        Write(AllCharactersFile, [.. extra.Concat(contents.Values.SelectMany(content => content).Distinct().Except(extra)).Order()]);

        var shared = contents.Where(pair => BaseLanguages.Contains(pair.Key)).SelectMany(pair => pair.Value)
            .Concat(GetExtraCharacterArray(BaseLanguages)).Distinct().ToList();
        Write(EN_TC_AllCharactersFile, shared);
        foreach (var (type, content) in contents.Where(pair => !BaseLanguages.Contains(pair.Key)))
        {
            // Keeps what the shared file lacks: a Latin letter used in English texts is left out
            // of the Korean file, and so is ∞, which the shared list contains in any case.
            var own = GetExtraCharacterArray([type]).Concat(content);
            Write(FileOf(type, PureFileSuffix), [.. own.Where(character => !shared.Contains(character))]);
        }

        return lines.ToString();
    }

    /// <summary>In order of appearance, without the blank.</summary>
    public List<Rune> GetAllUsedCharacters(LanguageType type) =>
        [.. texts.TextsOf(type).SelectMany(text => text.value.EnumerateRunes()).Distinct().Where(character => character.Value != ' ')];

    /// <summary>
    /// EN becomes en_all_characters.txt; the invariant culture keeps the name the same on every
    /// machine.
    /// </summary>
    private static string FileOf(LanguageType type, string suffix) => $"{type}".ToLowerInvariant() + suffix;

    private static void Write(string name, List<Rune> characters)
    {
        // Does nothing if the folder exists; the file itself is replaced at each run.
        Directory.CreateDirectory(Folder);
        File.WriteAllText(Path.Combine(Folder, name), string.Concat(characters));
    }

    /// <summary>
    /// A language without help characters adds nothing, so the result holds at least ∞.
    /// </summary>
    private List<Rune> GetExtraCharacterArray(IEnumerable<LanguageType> types) =>
        [.. ExtraCharacterArray, .. types.SelectMany(type => texts.GameHelpTableDataCharsDic.GetValueOrDefault(type) ?? [])];
}
