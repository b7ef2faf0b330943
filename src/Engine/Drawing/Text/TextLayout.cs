/*
 * Turns a styled text into positioned glyphs, line widths and a total size, which TextBlock then
 * scales and aligns. Build resets the results and takes one of three paths: a single empty line,
 * direct placement of numbers from the face's ASCII tables, or Shape, which has RichText resolve
 * the tags, hands runs of equal size to the shaping library and copies its lines back through
 * PlaceLine. The paths close their lines through EndLine, so a line's glyphs must be added before
 * it is ended. Shaping works on shared static objects and therefore runs under a gate.
 */
using Topten.RichTextKit;
using Shaper = Topten.RichTextKit.TextBlock;

namespace Engine.Drawing;

/// <summary>The glyphs of a text in lines of at most some width, at the style's full size and not yet aligned.</summary>
internal sealed class TextLayout
{
    /// <summary>The width of an inline sprite, in font sizes.</summary>
    public const float SpriteSize = 1.15f;

    private const int MostLettersInNumber = 3;
    private const int FirstEastAsian = 0x2E80;

    private static readonly Lock Gate = new();

    public List<PlacedGlyph> Glyphs { get; } = [];

    public List<float> LineWidths { get; } = [];

    public Vector2 Size { get; private set; }

    public int Characters { get; private set; }

    /// <summary>Whether a line ends within a word.</summary>
    public bool SplitsWord { get; private set; }

    public void Build(ReadOnlySpan<char> text, in TextStyle style, float maxWidth)
    {
        Glyphs.Clear();
        LineWidths.Clear();
        Size = Vector2.Zero;
        (Characters, SplitsWord) = (text.Length, false);
        if (text.IsEmpty || style.Size <= 0)
        {
            // An empty text still takes up one line's height.
            EndLine(0, style.Size * style.LineHeight);
        }
        else if (float.IsInfinity(maxWidth) && IsNumber(text))
        {
            PlaceNumber(text, style);
        }
        else
        {
            lock (Gate)
            {
                Shape(text, style, maxWidth);
            }
        }
    }

    /// <summary>Amounts and times change in every frame and need no shaping, so they are placed without making garbage.</summary>
    private static bool IsNumber(ReadOnlySpan<char> text)
    {
        var (letters, hasDigit) = (0, false);
        foreach (var character in text)
        {
            // Refusing '<' leaves tags to RichText, and the range from space to '~' keeps the
            // lookups in the 128-entry ASCII tables within bounds.
            if (character is < ' ' or > '~' or '<' || (char.IsAsciiLetter(character) && ++letters > MostLettersInNumber))
            {
                return false;
            }

            hasDigit |= char.IsAsciiDigit(character);
        }

        return hasDigit;
    }

    private void PlaceNumber(ReadOnlySpan<char> text, in TextStyle style)
    {
        var face = Fonts.Get(style.Font);
        // Centres the capitals in the line: size 20, line height 1.2 and cap height 0.7 put the
        // baseline at 19 of 24, with 5 free above and below.
        var pen = new Vector2(0, style.Size * (style.LineHeight + face.CapHeight) / 2);
        for (var i = 0; i < text.Length; i++)
        {
            var width = face.AsciiAdvances[text[i]] * style.Size;
            Glyphs.Add(new PlacedGlyph(face, face.AsciiGlyphs[text[i]], pen, width, 0, i, new TextLook(style.Size)));
            pen.X += width;
        }

        EndLine(pen.X, style.Size * style.LineHeight);
    }

    private void Shape(ReadOnlySpan<char> text, in TextStyle style, float maxWidth)
    {
        var (rich, shaper, face) = (Scratch.Rich, Scratch.Shaper, Fonts.Get(style.Font));
        rich.Read(text, style);
        Characters = rich.CodePoints.Count;
        shaper.Clear();
        shaper.MaxWidth = float.IsInfinity(maxWidth) ? null : maxWidth;

        // Only a change of size starts a new run: letters that join go on joining across a colour tag.
        var codePoints = rich.CodePoints.ToArray();
        // Going on to end == Length flushes the last run. Sizes 20, 20, 30 give the runs 0–1 and
        // 2.
        for (int start = 0, end = 1; end <= codePoints.Length; end++)
        {
            var size = ShapingSize(rich.Looks[start], codePoints[start], face);
            if (end < codePoints.Length && ShapingSize(rich.Looks[end], codePoints[end], face) == size)
            {
                continue;
            }

            shaper.AddText(new Topten.RichTextKit.Utils.Slice<int>(codePoints, start, end - start), Scratch.StyleOf(style.Font, size));
            start = end;
        }

        foreach (var line in shaper.Lines)
        {
            // Looks at the code points on both sides of the break; TextBlock rejects narrower
            // widths that split a word.
            SplitsWord |= line.Start > 0 && line.Length > 0 && IsOneWord(codePoints[line.Start - 1], codePoints[line.Start]);
            PlaceLine(line, rich.Looks, style, face.CapHeight);
        }

        if (LineWidths.Count == 0)
        {
            EndLine(0, style.Size * style.LineHeight);
        }
    }

    private static bool IsOneWord(int before, int after) =>
        before == RichText.WordJoiner || (IsLetter(before) && IsLetter(after)) || RichText.AreOneWord(before, after);

    /// <summary>
    /// The bound comes first, so the cast to char loses nothing.
    /// </summary>
    private static bool IsLetter(int character) => character < FirstEastAsian && char.IsLetterOrDigit((char)character);

    private static float ShapingSize(TextLook look, int character, FontFace face)
    {
        if (look.Sprite is not null)
        {
            return look.Size * SpriteSize / face.AsciiAdvances[RichText.SpriteStandIn];
        }

        return character >= FirstEastAsian && !face.Has(character) ? look.Size * Fonts.FallbackScale : look.Size;
    }

    private void PlaceLine(TextLine line, List<TextLook> looks, in TextStyle style, float capHeight)
    {
        var size = line.Length == 0 ? style.Size : looks.GetRange(line.Start, line.Length).Max(look => look.Size);
        var baseline = Size.Y + size * (style.LineHeight + capHeight) / 2;
        // Skipping other kinds of run keeps trailing spaces out of the width, which would shift
        // centred and right-aligned lines.
        var left = line.Runs.Where(run => run.RunKind == FontRunKind.Normal).Select(run => run.XCoord).DefaultIfEmpty().Min();
        var right = left;
        foreach (var run in line.Runs.Where(run => run.RunKind == FontRunKind.Normal))
        {
            var face = Fonts.Get(run.Typeface);
            right = Math.Max(right, run.XCoord + run.Width);
            for (var i = 0; i < run.Glyphs.Length; i++)
            {
                var at = run.GlyphPositions[i];
                var next = i + 1 < run.Glyphs.Length ? run.GlyphPositions[i + 1].X : run.XCoord + run.Width;
                // Keeps the glyph's offset from the shaper's baseline but moves it to the baseline
                // computed here.
                var pen = new Vector2(at.X - left, baseline + at.Y - line.YCoord - line.BaseLine);
                var character = run.Clusters[i];
                // Text takes the size it was shaped at, so fallback letters are drawn reduced too;
                // a sprite keeps its look's size, since its shaping size only reserved room.
                var look = looks[character].Sprite is null ? looks[character] with { Size = run.Style.FontSize } : looks[character];
                Glyphs.Add(new PlacedGlyph(face, run.Glyphs[i], pen, next - at.X, LineWidths.Count, character, look));
            }
        }

        EndLine(right - left, size * style.LineHeight);
    }

    private void EndLine(float width, float height)
    {
        LineWidths.Add(width);
        // Size.Y doubles as the top of the next line.
        Size = new Vector2(Math.Max(Size.X, width), Size.Y + height);
    }

    /// <summary>Shared between layouts under the gate, and apart so that numbers alone never load the shaping library.</summary>
    private static class Scratch
    {
        private static readonly Dictionary<(string, float), Style> Styles = [];

        public static RichText Rich { get; } = new();

        public static Shaper Shaper { get; } = new() { Alignment = TextAlignment.Left };

        /// <summary>
        /// The family is the font's name in Fonts, whose mapper resolves it to a typeface. Styles
        /// are shared between runs, so they must not be altered after creation.
        /// </summary>
        public static Style StyleOf(string font, float size)
        {
            if (!Styles.TryGetValue((font, size), out var style))
            {
                Styles[(font, size)] = style = new Style { FontFamily = font, FontSize = size };
            }

            return style;
        }
    }
}
