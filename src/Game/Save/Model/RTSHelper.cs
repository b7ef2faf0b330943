using System.Text;
using Newtonsoft.Json;

namespace Game.Save;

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
    public static string CompressString(string s) => Convert.ToBase64String(Gzip.Pack(Encoding.UTF8.GetBytes(s)));

    public static string DecompressString(string s) => Gzip.ReadText(Convert.FromBase64String(s));

    public static string GenerateUUID() => Guid.NewGuid().ToString();
}
