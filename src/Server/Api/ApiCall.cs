/*
 * Gives an API class the caller's id and typed access to the request's fields. Number and Json
 * read through Text, so a missing field is refused alike. Optional returns null for it instead.
 */
using System.Globalization;
using Newtonsoft.Json;
using Server.Http;

namespace Server.Api;

/// <summary>The caller and the fields of one request. Reading a field that is missing or malformed refuses the request.</summary>
public sealed class ApiCall(long userId, IReadOnlyDictionary<string, string> fields)
{
    public long UserId { get; } = userId;

    public string? Optional(string name) => fields.GetValueOrDefault(name);

    public string Text(string name) => Optional(name) ?? throw new RefusedException($"The field \"{name}\" is missing.");

    /// <summary>
    /// A leading sign is taken, but "1.5", " 5" and numbers beyond a long are refused.
    /// </summary>
    public long Number(string name) =>
        long.TryParse(Text(name), NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var number)
            ? number
            : throw new RefusedException($"The field \"{name}\" is not a whole number.");

    public T Json<T>(string name)
    {
        try
        {
            // The JSON text null yields no object, so it is turned into the same refusal as
            // malformed JSON.
            return JsonConvert.DeserializeObject<T>(Text(name)) ?? throw new JsonException();
        }
        catch (JsonException)
        {
            throw new RefusedException($"The field \"{name}\" is not readable.");
        }
    }
}
