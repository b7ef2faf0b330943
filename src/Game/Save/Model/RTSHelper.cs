using System.Text;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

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
    public static T? DeserializationWithoutMappingLoading<T>(string? data) where T : ArchivesModelBase
    {
        if (string.IsNullOrEmpty(data))
        {
            return null;
        }

        try
        {
            return JsonConvert.DeserializeObject<T>(data, SavedContracts.Settings);
        }
        catch (JsonException)
        {
            return ReadWithoutEarlierForms<T>(data);
        }
    }

    /// <summary>UTF-8, then gzip, then Base64.</summary>
    public static string CompressString(string s) => Convert.ToBase64String(Gzip.Pack(Encoding.UTF8.GetBytes(s)));

    public static string DecompressString(string s) => Gzip.ReadText(Convert.FromBase64String(s));

    public static string GenerateUUID() => Guid.NewGuid().ToString();

    // A member whose type has changed since the save starts afresh, instead of keeping the player out. A damaged text still fails.
    private static T? ReadWithoutEarlierForms<T>(string data) where T : ArchivesModelBase
    {
        var content = JToken.ReadFrom(new JsonTextReader(new StringReader(data)) { DateParseHandling = DateParseHandling.None });
        while (true)
        {
            try
            {
                var model = content.ToObject<T>(JsonSerializer.Create(SavedContracts.Settings));
                model?.IsReadInPart = true;
                return model;
            }
            catch (JsonException e) when (FindCause(content, e) is { } cause)
            {
                Log.Warning($"{typeof(T).Name}.{cause.Path} was saved in an earlier form and starts afresh.");
                cause.Remove();
            }
        }
    }

    private static JToken? FindCause(JToken content, JsonException exception)
    {
        var path = exception switch
        {
            JsonReaderException reading => reading.Path,
            JsonSerializationException converting => converting.Path,
            _ => null,
        };
        var cause = string.IsNullOrEmpty(path) ? null : content.SelectToken(path);
        return cause?.Parent is JProperty member ? member : cause;
    }
}
