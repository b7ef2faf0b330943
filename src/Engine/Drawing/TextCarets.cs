using System.Globalization;

namespace Engine.Drawing;

/// <summary>Tells where a caret stands in a plain text that is drawn in an area, and which place of the text a point means.</summary>
internal readonly struct TextCarets(TextBlock block, Rect area)
{
    private readonly (TextLayout Layout, float Scale) _fit = block.Fit(area.Size);

    private float LineHeight => block.Style.Size * block.Style.LineHeight * _fit.Scale;

    private float Top => area.Y + (area.Height - _fit.Layout.Size.Y * _fit.Scale) * (int)block.Style.VerticalAlign / 2;

    /// <summary>The caret before the letter with this index, as high as its line and without a width.</summary>
    public Rect At(int index)
    {
        var text = block.Text.AsSpan(0, index);
        var character = CountCharacters(text);
        var (line, x) = (0, area.X + (area.Width - _fit.Layout.LineWidths[0] * _fit.Scale) * (int)block.Style.Align / 2);
        foreach (var glyph in _fit.Layout.Glyphs)
        {
            if (glyph.Character > character)
            {
                break;
            }

            (line, x) = (glyph.Line, PenOf(glyph).X);
            if (glyph.Character == character)
            {
                break;
            }

            // Spaces at the end of a line have no glyphs.
            var spaces = Math.Min(character - glyph.Character - 1, text.Length - text.TrimEnd(' ').Length);
            x += (glyph.Width + spaces * glyph.Face.AsciiAdvances[' '] * block.Style.Size) * _fit.Scale;
        }

        return new Rect(x, Top + line * LineHeight, 0, LineHeight);
    }

    /// <summary>The index of the letter before which a press at this point sets the caret.</summary>
    public int IndexAt(Vector2 point)
    {
        var line = Math.Clamp((int)((point.Y - Top) / LineHeight), 0, _fit.Layout.LineWidths.Count - 1);
        var end = block.Text.Length;
        foreach (var glyph in _fit.Layout.Glyphs)
        {
            if (glyph.Line != line)
            {
                continue;
            }

            var index = IndexOf(glyph.Character);
            if (PenOf(glyph).X + glyph.Width * _fit.Scale / 2 > point.X)
            {
                return index;
            }

            end = index + StringInfo.GetNextTextElementLength(block.Text, index);
        }

        return line == _fit.Layout.LineWidths.Count - 1 ? block.Text.Length : end;
    }

    /// <summary>Fills the ground behind the letters from one index to another, line by line.</summary>
    public void Mark(Painter painter, int from, int to, Color color)
    {
        var (ground, end) = (At(from), At(to));
        while (end.Y - ground.Y > LineHeight / 2)
        {
            painter.Fill(ground with { Width = area.MaxX - ground.X }, 0, color, color);
            ground = ground with { X = area.X, Y = ground.Y + LineHeight };
        }

        painter.Fill(ground with { Width = end.X - ground.X }, 0, color, color);
    }

    private static int CountCharacters(ReadOnlySpan<char> text)
    {
        var count = 0;
        foreach (var _ in text.EnumerateRunes())
        {
            count++;
        }

        return count;
    }

    private Vector2 PenOf(in PlacedGlyph glyph) => block.PenOf(glyph, _fit.Layout, _fit.Scale, area);

    private int IndexOf(int character)
    {
        var index = 0;
        foreach (var rune in block.Text.AsSpan().EnumerateRunes())
        {
            if (character-- == 0)
            {
                break;
            }

            index += rune.Utf16SequenceLength;
        }

        return index;
    }
}
