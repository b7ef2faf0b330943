/*
 * Carries a status, a content type and a finished body from the backend to whichever host sends
 * it. The factory methods cover the usual cases, and objects are serialised to UTF-8 JSON.
 */
using System.Net;
using System.Text;
using Newtonsoft.Json;

namespace Server.Http;

/// <summary>One HTTP reply.</summary>
public sealed record ServerReply(HttpStatusCode Status, string ContentType, byte[] Body)
{
    /// <summary>Why the request failed; a host repeats it in a header.</summary>
    public string? Failure { get; init; }

    public static ServerReply TooLarge { get; } = Error(HttpStatusCode.RequestEntityTooLarge, "The request is too large.");

    public static ServerReply Bytes(byte[] body) => new(HttpStatusCode.OK, "application/octet-stream", body);

    public static ServerReply Json(object value) => Json(Encoding.UTF8.GetBytes(JsonConvert.SerializeObject(value)));

    public static ServerReply Json(byte[] text) => new(HttpStatusCode.OK, "application/json; charset=utf-8", text);

    /// <summary>
    /// Starts from a 200 JSON reply and changes a copy of it, so the reason stands both in the body
    /// and in Failure, from which the hosts fill their error header.
    /// </summary>
    public static ServerReply Error(HttpStatusCode status, string reason) =>
        Json(new { error = reason }) with { Status = status, Failure = reason };
}
