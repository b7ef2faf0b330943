using System.IO.Compression;
using System.Text;
using Newtonsoft.Json;

/// <summary>Reads models from their text and packs texts for the device and the server.</summary>
public static class RTSHelper
{
    public static T? Deserialization<T>(string? data) where T : ArchivesModelBase
    {
        var model = DeserializationWithoutMappingLoading<T>(data);
        model?.listMappingLoading();
        return model;
    }

    /// <summary>The lists of the result count no items until <see cref="ArchivesModelBase.listMappingLoading"/> has run.</summary>
    public static T? DeserializationWithoutMappingLoading<T>(string? data) where T : ArchivesModelBase =>
        string.IsNullOrEmpty(data) ? null : JsonConvert.DeserializeObject<T>(data);

    /// <summary>UTF-8, then gzip, then Base64.</summary>
    public static string CompressString(string s)
    {
        using var packed = new MemoryStream();
        using (var gzip = new GZipStream(packed, CompressionLevel.Fastest, leaveOpen: true))
        {
            gzip.Write(Encoding.UTF8.GetBytes(s));
        }

        return Convert.ToBase64String(packed.GetBuffer(), 0, (int)packed.Length);
    }

    public static string DecompressString(string s)
    {
        using var gzip = new GZipStream(new MemoryStream(Convert.FromBase64String(s)), CompressionMode.Decompress);
        using var reader = new StreamReader(gzip, Encoding.UTF8);
        return reader.ReadToEnd();
    }

    public static string GenerateUUID() => Guid.NewGuid().ToString();
}
