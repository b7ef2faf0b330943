using SkiaSharp;
using Topten.RichTextKit;

namespace Engine.Drawing;

/// <summary>The packed fonts, and the system's for the characters they lack.</summary>
public static class Fonts
{
    public const string Folder = "fonts";

    /// <summary>The system's letters are drawn this much smaller, which makes them look as large as ours.</summary>
    internal const float FallbackScale = 0.92f;

    private static readonly SKFontStyle Heaviest = new(SKFontStyleWeight.Black, SKFontStyleWidth.Normal, SKFontStyleSlant.Upright);
    private static readonly Lock Gate = new();
    private static readonly Dictionary<string, FontFace> ByName = [];
    private static readonly Dictionary<SKTypeface, FontFace> ByTypeface = [];
    private static readonly Dictionary<(string, int), SKTypeface?> Fallbacks = [];

    static Fonts()
    {
        // Left alone, the layout library asks the system for fonts again for every run of text.
        var finder = new Finder();
        FontMapper.Default = finder;
        FontFallback.CharacterMatcher = finder;
        Stage.Resetting += () => Language = "en";
    }

    /// <summary>Chooses between regional letter shapes: "ja", "ko", "zh-TW" (not "zh-Hant", which gives Japanese ones) or "en".</summary>
    public static string Language { get; set; } = "en";

    /// <summary>Opens the default font and readies the layout library; a host does it on a worker while its window opens.</summary>
    internal static void WarmUp() => new TextLayout().Build("Warm <color=#FFFFFF>up</color>", new TextStyle(), float.PositiveInfinity);

    internal static FontFace Get(string name)
    {
        lock (Gate)
        {
            if (!ByName.TryGetValue(name, out var face))
            {
                ByName[name] = face = name == "" ? LoadDefault() : Load(name);
            }

            return face;
        }
    }

    internal static FontFace Get(SKTypeface typeface)
    {
        lock (Gate)
        {
            if (!ByTypeface.TryGetValue(typeface, out var face))
            {
                ByTypeface[typeface] = face = new FontFace(typeface);
            }

            return face;
        }
    }

    private static FontFace LoadDefault()
    {
        var choice = GameContent.PathOf($"{Folder}/default.txt");
        return File.Exists(choice) ? Get(File.ReadAllText(choice).Trim()) : Get(SKTypeface.Default);
    }

    private static FontFace Load(string name)
    {
        var typeface = SKTypeface.FromFile(GameContent.PathOf($"{Folder}/{name}.ttf"));
        if (typeface is null)
        {
            Log.Error($"There is no font '{name}'.");
        }

        return Get(typeface ?? SKTypeface.Default);
    }

    private static SKTypeface? FindFallback(int character)
    {
        if (character < ' ' || character is 0x2028 or 0x2029 || Get("").Has(character))
        {
            return Get("").Typeface;
        }

        var typeface = SKFontManager.Default.MatchCharacter(null, Heaviest, [Language], character);
        if (typeface is null)
        {
            Log.WarningOnce("Some letters have no font on this machine and show as boxes; install fonts-noto-cjk and fonts-noto-core.");
        }

        return typeface;
    }

    private sealed class Finder : FontMapper, ICharacterMatcher
    {
        public override SKTypeface TypefaceFromStyle(IStyle style, bool ignoreFontVariants) => Get(style.FontFamily).Typeface;

        public SKTypeface? MatchCharacter(string familyName, int weight, int width, SKFontStyleSlant slant, string[] bcp47, int character)
        {
            lock (Gate)
            {
                if (!Fallbacks.TryGetValue((Language, character), out var typeface))
                {
                    Fallbacks[(Language, character)] = typeface = FindFallback(character);
                }

                return typeface;
            }
        }
    }
}
