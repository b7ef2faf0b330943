using System.Globalization;

namespace Game.Config;

/// <summary>Turns a text key into the text of the current language. A key without a text comes back as it is.</summary>
public static class Localization
{
    public const string TablePrefix = "text_localization";

    private const string KeyColumn = "TextKey";

    private static readonly Dictionary<string, Language> Languages = [];
    private static LanguageType _languageType;
    private static bool _loaded;
    private static int _tableVersion;
    private static (TableDatas.Table? Texts, IReadOnlyList<Collector>? List) _source;

    static Localization() => Stage.Resetting += Reset;

    /// <summary>The language list in table order.</summary>
    public static IReadOnlyList<Collector> Collectors => Rows<Collector>.All;

    /// <summary>Starts serving texts; called once the common tables are loaded.</summary>
    public static void Init() => _loaded = true;

    public static bool Diagnoses() => _loaded;

    public static LanguageType GetLanguageType() => _languageType;

    public static bool HasKey(string? key) => _loaded && key != null && GetLanguage(_languageType).HasKey(key);

    public static bool HasIdentity(int id) => _loaded && TableDatas.TryGetRow(TablePrefix, id, out _);

    public static string Format(string? key, params object?[] args)
    {
        if (string.IsNullOrEmpty(key))
        {
            return "";
        }

        return _loaded && GetLanguage(_languageType).Find(key) is { } text ? Fill(key, text, args) : key;
    }

    public static string Format(int id, params object?[] args) =>
        HasIdentity(id) ? Format(TableDatas.GetData(TablePrefix, id, KeyColumn), args) : id.ToString(CultureInfo.InvariantCulture);

    /// <summary>Formats a key whose arguments are keys too; they are replaced by their texts in the caller's array.</summary>
    public static string FormatKV(string key, params string[] args)
    {
        for (var i = 0; i < args.Length; i++)
        {
            args[i] = Format(args[i]);
        }

        return Format(key, [.. args]);
    }

    /// <summary>The text of a key as it is written, with its placeholders left in.</summary>
    public static string Template(string key) => (_loaded ? GetLanguage(_languageType).Find(key) : null) ?? key;

    public static void SetLanguage(string? abbreviation) => SetLanguage(LocalizationHelper.Convert2LanguageType(abbreviation));

    public static void SetLanguage(LanguageType type)
    {
        if (!_loaded)
        {
            return;
        }

        _languageType = type;
        MSG_LOCALIZATION_LANGUAGE.Post();
    }

    /// <summary>Takes the language of the device, without telling the views.</summary>
    public static void CheckLanguage()
    {
        if (_loaded)
        {
            _languageType = LocalizationHelper.Convert2LanguageType(Device.Current.SystemCulture);
        }
    }

    public static Language GetLanguage(LanguageType type) => GetLanguage(LocalizationHelper.LanguageTypeFormat(type));

    /// <summary>The texts of a language, built on first use; English for a language that the list lacks.</summary>
    public static Language GetLanguage(string abbreviation)
    {
        if (_tableVersion != TableDatas.Version)
        {
            _tableVersion = TableDatas.Version;
            ForgetReplacedTexts();
        }

        if (!Languages.TryGetValue(abbreviation, out var language))
        {
            Languages[abbreviation] = language = Build(FindCollector(abbreviation) ?? FindCollector(nameof(LanguageType.EN)));
        }

        return language;
    }

    public static float ParseFloat(string? text) => TryParseFloat(text, out var value) ? value : 0;

    public static bool TryParseFloat(string? text, out float value) => CellParser.TryParse(text, out value);

    // Other tables come and go by the hundred at a login.
    private static void ForgetReplacedTexts()
    {
        var source = (TableDatas.Find(TablePrefix), Collectors);
        if (source != _source)
        {
            _source = source;
            Languages.Clear();
        }
    }

    private static Collector? FindCollector(string abbreviation) => Collectors.FirstOrDefault(entry => entry.Abbreviation == abbreviation);

    private static Language Build(Collector? collector)
    {
        var language = new Language();
        if (collector != null)
        {
            foreach (var row in TableDatas.GetRows(TablePrefix))
            {
                language[row.Text(KeyColumn)] = row.Text(collector.FromTable);
            }
        }

        return language;
    }

    private static string Fill(string key, string text, object?[] args)
    {
        if (!text.AsSpan().ContainsAny('{', '}'))
        {
            return text;
        }

        try
        {
            return KoreanParticles.Choose(string.Format(CultureInfo.CurrentCulture, text, args));
        }
        catch (FormatException error)
        {
            Log.Error($"Text \"{key}\" cannot be formatted with {args.Length} arguments: {error.Message}");
            return text;
        }
    }

    private static void Reset()
    {
        _loaded = false;
        _languageType = LanguageType.EN;
    }
}
