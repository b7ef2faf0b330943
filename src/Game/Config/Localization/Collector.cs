namespace Game.Config;

/// <summary>One entry of the language list: its own name, the column that holds its texts, and whether the settings offer it.</summary>
[Table("text_settinglanguage")]
public sealed record Collector(
    int ID,
    [Field("Language")] string LanguageContent,
    string Abbreviation,
    [Field("Form")] string FromTable,
    [Field("Switch")] bool IsOffered);
