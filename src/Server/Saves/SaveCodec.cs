using System.Buffers;
using System.Text;
using System.Text.Json;
using System.Text.Json.Serialization;
using JsonConvert = Newtonsoft.Json.JsonConvert;

namespace Server.Saves;

/// <summary>Reads and writes the packed form of a save: the bundle's JSON as one gzip member.</summary>
public static class SaveCodec
{
    // More than ten times what a real save takes after months of play.
    private const int MaxUnpackedBytes = 4 * 1024 * 1024;

    private static readonly JsonSerializerOptions Options = new() { NumberHandling = JsonNumberHandling.AllowNamedFloatingPointLiterals };

    public static byte[] Pack(SaveBundle bundle) => Gzip.Pack(Encoding.UTF8.GetBytes(JsonConvert.SerializeObject(bundle)));

    /// <summary>Null for anything but a whole, well-formed save. Uploads are checked with it, so what is accepted stays readable.</summary>
    public static SaveBundle? Unpack(byte[] packed)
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
            return gzip.ReadByte() < 0 ? Parse(buffer.AsSpan(0, size)) : null;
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

    private static SaveBundle? Parse(ReadOnlySpan<byte> json)
    {
        var bundle = JsonSerializer.Deserialize<SaveBundle>(json.StartsWith("\uFEFF"u8) ? json[3..] : json, Options);
        return bundle is { UserID: not null, Modules: not null } ? bundle : null;
    }
}
