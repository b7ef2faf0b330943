/*
 * Answers a single read over plain HTTP, with the signed values in headers and the question
 * encrypted in the body. Handle checks the signature, then that the request is fresh, then unwraps
 * the transport key, decrypts the question and looks up the login. The value found goes back
 * encrypted with that same transport key. The cheap checks come first, and a request that fails
 * one never reaches the decryption.
 */
using System.Net;
using System.Security.Cryptography;
using System.Text;
using Newtonsoft.Json;
using Server.Http;

namespace Server.Archive;

/// <summary>Reads one path of the caller's archive in a signed, encrypted request of its own.</summary>
[Service]
public sealed class ArchiveReadEndpoint(ArchiveGate gate, ArchiveKey key, ArchiveStore store, RecentRequests recent)
{
    public ServerReply Handle(ServerRequest request)
    {
        var (timestamp, random) = (request.Header(ArchiveService.TimestampHeader), request.Header(ArchiveService.RandomHeader));
        var sign = request.Header(ArchiveService.SignHeader);
        if (!gate.IsSigned(
            sign, request.Header(ArchiveService.AppIdHeader), request.Header(ArchiveService.SdkIdHeader), timestamp, random))
        {
            throw new RefusedException("The signature is missing or wrong.", HttpStatusCode.Forbidden);
        }

        // Comes after the signature check, so that unsigned requests take no room in the memory of
        // recent ones. The signature covers both values, so neither can be swapped for a fresh one
        // without signing again.
        if (!recent.TryAdd(timestamp, random))
        {
            throw new RefusedException("This request is old or has been sent before.", HttpStatusCode.Conflict);
        }

        // One answer for every failure from here on: a difference would help to guess the key.
        if (!TryRead(request.Body.Span, out var transportKey, out var question)
            || gate.UserOf(question.Id, sign, request.Header(SessionProof.Header)) is not { } userId)
        {
            throw new RefusedException("The request cannot be read, or its sender is not logged in.");
        }

        // A path without a value gives the text "null", which is encrypted and sent as a success.
        var value = Encoding.UTF8.GetBytes(store.ReadPath(userId, question.Key));
        return ServerReply.Json(new { code = "0", message = "", data = SecurityHelper.AesEncryptToBase64(transportKey, value) });
    }

    private bool TryRead(ReadOnlySpan<byte> body, out byte[] transportKey, out Question question)
    {
        (transportKey, question) = ([], new Question("", ""));
        try
        {
            var envelope = JsonConvert.DeserializeObject<Envelope>(Encoding.UTF8.GetString(body));
            transportKey = key.Unwrap(envelope?.Key ?? "");
            var text = SecurityHelper.AesDecrypt(transportKey, Convert.FromBase64String(envelope?.Data ?? ""));
            question = JsonConvert.DeserializeObject<Question>(Encoding.UTF8.GetString(text ?? [])) ?? question;
            // The deserializer can leave null in a property declared as not nullable, when the
            // JSON lacks it.
            return question is { Id: not null, Key: not null };
        }
        catch (Exception error) when (error is JsonException or FormatException or CryptographicException)
        {
            return false;
        }
    }

    private sealed record Envelope(string? Key, string? Data);

    private sealed record Question(string Id, string Key);
}
