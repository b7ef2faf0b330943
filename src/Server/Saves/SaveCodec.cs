using System.Buffers;
using System.Text;
using System.Text.Json;
using Protocol;
using JsonConvert = Newtonsoft.Json.JsonConvert;

namespace Server.Saves;

/// <summary>Reads and writes the packed form of a save: the bundle's JSON as one gzip member.</summary>
public static class SaveCodec
{
    private const int MaxUnpackedBytes = 32 * 1024 * 1024;

    public static byte[] Pack(SaveBundle bundle) => Gzip.Pack(Encoding.UTF8.GetBytes(JsonConvert.SerializeObject(bundle)));

    /// <summary>Reads a save that <see cref="ReadOwner"/> has accepted.</summary>
    public static SaveBundle Unpack(byte[] packed) => JsonConvert.DeserializeObject<SaveBundle>(Gzip.ReadText(packed))!;

    /// <summary>The user id of a whole, well-formed save, found without building its module texts; otherwise null.</summary>
    public static string? ReadOwner(byte[] packed)
    {
        // A gzip member ends with its unpacked size, which bounds the work before any is done.
        var size = Gzip.ClaimedLength(packed);
        if (size is <= 0 or > MaxUnpackedBytes)
        {
            return null;
        }

        var buffer = ArrayPool<byte>.Shared.Rent(size);
        try
        {
            using var gzip = Gzip.Open(packed);
            gzip.ReadExactly(buffer, 0, size);
            var json = buffer.AsSpan(0, size);
            return gzip.ReadByte() < 0 ? Scan(json.StartsWith("\uFEFF"u8) ? json[3..] : json) : null;
        }
        catch (Exception error) when (error is InvalidDataException or IOException or JsonException or InvalidOperationException)
        {
            return null;
        }
        finally
        {
            ArrayPool<byte>.Shared.Return(buffer);
        }
    }

    private static string? Scan(ReadOnlySpan<byte> json)
    {
        var reader = new Utf8JsonReader(json);
        string? owner = null;
        var hasModules = false;
        reader.Read();
        while (reader.Read() && reader.TokenType == JsonTokenType.PropertyName)
        {
            var name = reader.GetString();
            reader.Read();
            var fits = name switch
            {
                nameof(SaveBundle.UserID) => (owner = reader.GetString()) is not null,
                nameof(SaveBundle.UUID) or nameof(SaveBundle.Version) => reader.TokenType is JsonTokenType.String or JsonTokenType.Null,
                nameof(SaveBundle.TimeStamp) => reader.TokenType == JsonTokenType.Number || reader.ValueTextEquals("NaN"),
                nameof(SaveBundle.Modules) => hasModules = SkipTexts(ref reader),
                _ => reader.TrySkip(),
            };
            if (!fits)
            {
                return null;
            }
        }

        return hasModules && !reader.Read() ? owner : null;
    }

    private static bool SkipTexts(ref Utf8JsonReader reader)
    {
        if (reader.TokenType != JsonTokenType.StartObject)
        {
            return false;
        }

        do
        {
            reader.Read();
        }
        while (reader.TokenType is JsonTokenType.PropertyName or JsonTokenType.String or JsonTokenType.Null);

        return reader.TokenType == JsonTokenType.EndObject;
    }
}
