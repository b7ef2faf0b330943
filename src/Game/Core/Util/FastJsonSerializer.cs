using System.IO.Compression;
using System.Text;
using Newtonsoft.Json;

namespace Game.Core;

/// <summary>The compact JSON writer behind every archive module and the save bundle. Safe on any thread.</summary>
public static class FastJsonSerializer
{
    private static readonly UTF8Encoding Utf8WithoutMark = new(encoderShouldEmitUTF8Identifier: false);
    private static readonly ThreadLocal<JsonSerializer> Serializer = new(() => JsonSerializer.Create(SavedContracts.Settings));
    private static readonly ThreadLocal<ReusedText> Texts = new(() => new ReusedText());

    public static string Serialize(object? value)
    {
        var text = Texts.Value!;
        text.Clear();
        Write(text, value);
        return text.ToString();
    }

    /// <summary>Base64 of the gzip of the UTF-8 JSON text.</summary>
    public static string SerializeWithCompress(object? value)
    {
        var bytes = new MemoryStream();
        Write(new StreamWriter(new GZipStream(bytes, CompressionMode.Compress, leaveOpen: true), Utf8WithoutMark), value);
        return Convert.ToBase64String(bytes.GetBuffer(), 0, (int)bytes.Length);
    }

    private static void Write(TextWriter target, object? value)
    {
        using var writer = new JsonTextWriter(target) { ArrayPool = SharedChars.Instance };
        Serializer.Value!.Serialize(writer, value);
    }
}
