using System.Text;

namespace Game.Core;

/// <summary>A text under construction whose memory serves for the next one. Models are saved several times a minute, for hours.</summary>
internal sealed class ReusedText : TextWriter
{
    private char[] _text = new char[4096];
    private int _length;

    public override Encoding Encoding => Encoding.Unicode;

    public override void Write(char value) => Write([value]);

    public override void Write(char[] buffer, int index, int count) => Write(buffer.AsSpan(index, count));

    public override void Write(string? value) => Write(value.AsSpan());

    public override void Write(ReadOnlySpan<char> part)
    {
        if (_length + part.Length > _text.Length)
        {
            Array.Resize(ref _text, Math.Max(2 * _text.Length, _length + part.Length));
        }

        part.CopyTo(_text.AsSpan(_length));
        _length += part.Length;
    }

    /// <summary>Begins a new text, also after one that was never finished.</summary>
    public void Clear() => _length = 0;

    public override string ToString() => new(_text, 0, _length);
}
