using System.Globalization;
using System.Text;

namespace Engine.Drawing;

/// <summary>A text taken apart into code points and their looks. Tags: br, color, size, link, sprite; b, i and u are dropped.</summary>
internal sealed class RichText
{
    /// <summary>Holds an inline sprite's place during layout.</summary>
    public const char SpriteStandIn = 'M';

    /// <summary>The shaper would break Korean and katakana after any character; this keeps their words whole.</summary>
    public const char WordJoiner = '\u2060';

    private const char FirstKana = 'ぁ';
    private const char LastIdeograph = '\u9FFF';

    private readonly Stack<Color?> _colors = [];
    private readonly Stack<float> _sizes = [];
    private TextLook _look;
    private int _links;

    public List<int> CodePoints { get; } = [];

    public List<TextLook> Looks { get; } = [];

    public void Read(ReadOnlySpan<char> text, in TextStyle style)
    {
        CodePoints.Clear();
        Looks.Clear();
        _colors.Clear();
        _sizes.Clear();
        (_look, _links) = (new TextLook(style.Size), 0);
        while (!text.IsEmpty)
        {
            var tagEnd = style.Rich && text[0] == '<' ? text.IndexOf('>') : -1;
            if (tagEnd > 0 && Obey(text[1..tagEnd], style))
            {
                text = text[(tagEnd + 1)..];
                continue;
            }

            Rune.DecodeFromUtf16(text, out var rune, out var length);
            if (style.Rich && CodePoints is [.., var before] && AreOneWord(before, rune.Value))
            {
                Add(WordJoiner, _look);
            }

            if (rune.Value != '\r')
            {
                Add(rune.Value == '\t' ? ' ' : rune.Value, _look);
            }

            text = text[length..];
        }
    }

    /// <summary>
    /// Whether a line must not end between two characters of a script that breaks anywhere else. What is counted stays with its number,
    /// and a Korean particle with whatever it follows.
    /// </summary>
    public static bool AreOneWord(int before, int after) =>
        (IsHangul(after) && (IsHangul(before) || before is > ' ' and <= '~'))
        || (IsKatakana(before) && IsKatakana(after))
        || (before is >= '0' and <= '9' && after is >= FirstKana and <= LastIdeograph);

    private static bool IsHangul(int codePoint) => codePoint is >= '가' and <= '힣';

    private static bool IsKatakana(int codePoint) => codePoint is >= 'ァ' and <= 'ー' and not '・';

    private void Add(int codePoint, TextLook look)
    {
        CodePoints.Add(codePoint);
        Looks.Add(look);
    }

    /// <summary>False for what is no tag, which is then shown as it stands.</summary>
    private bool Obey(ReadOnlySpan<char> tag, in TextStyle style)
    {
        var split = tag.IndexOf('=');
        var value = split < 0 ? [] : tag[(split + 1)..].Trim("\"' ");
        switch (split < 0 ? tag : tag[..split])
        {
            case "br" or "br/":
                Add('\n', _look);
                return true;
            case "color" when Color.TryParse(value, out var color):
                _colors.Push(_look.Color);
                _look = _look with { Color = color };
                return true;
            case "/color":
                _look = _look with { Color = _colors.TryPop(out var outer) ? outer : null };
                return true;
            case "size" when float.TryParse(value.TrimEnd('%'), CultureInfo.InvariantCulture, out var size) && float.IsFinite(size):
                _sizes.Push(_look.Size);
                size = value[^1] == '%' ? style.Size * size / 100 : value[0] is '+' or '-' ? style.Size + size : size;
                _look = _look with { Size = Math.Clamp(size, 1, style.Size * 8 + 1) };
                return true;
            case "/size":
                _look = _look with { Size = _sizes.TryPop(out var before) ? before : style.Size };
                return true;
            case "link":
                _look = _look with { Link = _links++ };
                return true;
            case "/link":
                _look = _look with { Link = -1 };
                return true;
            case "sprite" or "sprite name":
                if (Art.Get(tag.StartsWith("sprite name") ? value.ToString() : style.Icon) is { } sprite)
                {
                    Add(SpriteStandIn, _look with { Sprite = sprite });
                }

                return true;
            default:
                return tag.TrimStart('/') is "b" or "i" or "u";
        }
    }
}
