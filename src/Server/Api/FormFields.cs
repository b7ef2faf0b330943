/*
 * Splits a form at its ampersands and decodes names and values into a dictionary. Parse refuses
 * the whole form at the first bad pair. Decode is lenient and takes a malformed escape as plain
 * text.
 */
using System.Buffers;
using System.Text;
using Server.Http;

namespace Server.Api;

/// <summary>Reads URL-encoded name=value pairs.</summary>
public static class FormFields
{
    private const int MaxFields = 128;

    public static Dictionary<string, string> Parse(ReadOnlySpan<byte> form)
    {
        var fields = new Dictionary<string, string>();
        foreach (var range in form.Split((byte)'&'))
        {
            var pair = form[range];
            var equals = pair.IndexOf((byte)'=');
            // Refuses an empty piece or name, as in "a=1&&b=2" or "=1", a 129th field, and a name
            // that repeats after decoding. A value may be empty or hold further equals signs.
            if (equals <= 0 || fields.Count == MaxFields || !fields.TryAdd(Decode(pair[..equals]), Decode(pair[(equals + 1)..])))
            {
                throw new RefusedException("The request is not a well-formed form.");
            }
        }

        return fields;
    }

    private static string Decode(ReadOnlySpan<byte> text)
    {
        var buffer = ArrayPool<byte>.Shared.Rent(text.Length);
        var length = 0;
        for (var plain = text.IndexOfAny("%+"u8); plain >= 0; plain = text.IndexOfAny("%+"u8))
        {
            text[..plain].CopyTo(buffer.AsSpan(length));
            length += plain;
            text = text[plain..];
            var isEscape =
                text is [(byte)'%', var high, var low, ..] && char.IsAsciiHexDigit((char)high) && char.IsAsciiHexDigit((char)low);
            // "%4A" becomes 4 * 16 + 10 = 74, the letter J; in "5%" or "%zz" the percent sign
            // stays.
            buffer[length++] = isEscape ? (byte)(Digit(text[1]) << 4 | Digit(text[2])) : text[0] == '+' ? (byte)' ' : text[0];
            text = text[(isEscape ? 3 : 1)..];
        }

        text.CopyTo(buffer.AsSpan(length));
        // Converted as a whole, so a character escaped in several bytes, such as "%C3%A9", comes
        // out as one.
        var decoded = Encoding.UTF8.GetString(buffer, 0, length + text.Length);
        ArrayPool<byte>.Shared.Return(buffer);
        return decoded;
    }

    private static int Digit(byte hex) => hex <= '9' ? hex - '0' : char.ToLowerInvariant((char)hex) - 'a' + 10;
}
