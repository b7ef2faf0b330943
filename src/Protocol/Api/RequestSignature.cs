using System.Security.Cryptography;
using System.Text;

namespace Protocol;

/// <summary>The "sign" field of the game API: an MD5 digest of the ordered, lower-cased, form-encoded fields and a shared secret.</summary>
public static class RequestSignature
{
    public const string Field = "sign";

    private const int ChunkBytes = 4096;
    private const int LongestEscapedCharacter = 12;

    private static readonly Comparer<string> NameOrder = Comparer<string>.Create((left, right) =>
    {
        var order = string.Compare(left, right, StringComparison.OrdinalIgnoreCase);
        // Among names that differ only in case, the lower-case letter comes first.
        return order != 0 ? order : string.CompareOrdinal(right, left);
    });

    /// <summary>Signs every field but <see cref="Field"/> itself.</summary>
    public static string Compute(IReadOnlyDictionary<string, string> fields, string secret)
    {
        using var digest = IncrementalHash.CreateHash(HashAlgorithmName.MD5);
        var separator = "";
        foreach (var name in fields.Keys.Where(name => name != Field).Order(NameOrder))
        {
            digest.AppendData(Encoding.UTF8.GetBytes($"{separator}{name}="));
            AppendValue(digest, fields[name]);
            separator = "&";
        }

        digest.AppendData(Encoding.UTF8.GetBytes(secret));
        return Convert.ToHexStringLower(digest.GetHashAndReset());
    }

    // Encoded in chunks: a save is hundreds of kilobytes, and copies of it would land on the large object heap.
    private static void AppendValue(IncrementalHash digest, string value)
    {
        Span<byte> chunk = stackalloc byte[ChunkBytes];
        var length = 0;
        foreach (var character in value.EnumerateRunes())
        {
            var lower = Rune.ToLowerInvariant(character);
            if (lower.IsAscii && IsUnreserved((char)lower.Value))
            {
                chunk[length++] = (byte)lower.Value;
            }
            else
            {
                length += Escape(lower, chunk[length..]);
            }

            if (length > ChunkBytes - LongestEscapedCharacter)
            {
                digest.AppendData(chunk[..length]);
                length = 0;
            }
        }

        digest.AppendData(chunk[..length]);
    }

    private static bool IsUnreserved(char character) =>
        char.IsAsciiLetterOrDigit(character) || character is '-' or '_' or '.' or '!' or '*' or '(' or ')';

    private static int Escape(Rune character, Span<byte> target)
    {
        if (character.Value == ' ')
        {
            target[0] = (byte)'+';
            return 1;
        }

        Span<byte> utf8 = stackalloc byte[4];
        var length = 0;
        foreach (var part in utf8[..character.EncodeToUtf8(utf8)])
        {
            target[length++] = (byte)'%';
            target[length++] = "0123456789abcdef"u8[part >> 4];
            target[length++] = "0123456789abcdef"u8[part & 0xF];
        }

        return length;
    }
}
