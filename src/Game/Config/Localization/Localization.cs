/// <summary>Turns a text key into the text of the current language. So far no texts are loaded, so every key comes back as it is.</summary>
public static class Localization
{
    public static LanguageType GetLanguageType() => LanguageType.EN;

    public static string Format(string? key, params object?[] args) => key ?? "";
}
