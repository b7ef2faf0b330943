/*
 * Fetches one archived value with an encrypted HTTP POST. GetRemoteArchive makes an AES key for
 * the request, and Seal encrypts the question with it and wraps the key with the service's RSA
 * key. Await then waits in a routine, and TryOpen decrypts the reply with the same AES key. The
 * key travels as an argument and is not kept in a field, so requests that overlap don't disturb
 * each other.
 */
using System.Collections;
using System.Net.Http.Headers;
using System.Security.Cryptography;
using System.Text;
using Newtonsoft.Json;

namespace Game.Save;

/// <summary>Reads single values of an archive, each in a signed request of its own and without a connection.</summary>
public sealed class KWDHttpManager : CSingleton<KWDHttpManager>
{
    private const float TimeoutSeconds = 30;

    public delegate void OnRemoteArchiveSuccess(string data);

    /// <summary>
    /// The code has three sources: ArchiveFail.ParameterError when the request could not be sealed,
    /// the status code when it failed on the way, and 0 when a reply came but held no usable value.
    /// </summary>
    public delegate void OnRemoteArchiveFail(int errorCode, string errorMsg);

    /// <summary>Reads the value at a path; exactly one of the callbacks is called, on the main thread.</summary>
    public void GetRemoteArchive(string url, string userId, string modelPath, OnRemoteArchiveSuccess? success, OnRemoteArchiveFail? fail)
    {
        var aesKey = SecurityHelper.GenerateAesKey();
        byte[] body;
        try
        {
            body = Seal(userId, modelPath, aesKey);
        }
        catch (Exception error) when (error is FormatException or CryptographicException)
        {
            // Called before GetRemoteArchive returns, and nothing has been sent.
            fail?.Invoke((int)ArchiveFail.ParameterError, $"The setting archive.publicKey is not a key: {error.Message}");
            return;
        }

        var headers = SignHelper.GetHttpHeader();
        // The proof is made for this very signature, so both must come from the same set of
        // headers.
        var proof = NetWorkHelper.ProveSession(ArchiveService.ProofName, headers[ArchiveService.SignHeader]);
        var content = new ByteArrayContent(body) { Headers = { ContentType = new MediaTypeHeaderValue("application/json") } };
        var request = WebRequest.Post(ArchiveAddress.Protect(url), content, TimeoutSeconds, headers.Concat(proof ?? []));
        Routine.Start(Await(request, aesKey, success, fail), SingletonManager.GameScope);
    }

    /// <summary>
    /// Throws FormatException or CryptographicException when the public key is unusable, which the
    /// caller reports as a failure.
    /// </summary>
    private static byte[] Seal(string userId, string modelPath, byte[] aesKey)
    {
        var question = JsonConvert.SerializeObject(new { id = userId, key = modelPath });
        var envelope = new
        {
            key = SecurityHelper.RsaEncrypt(SecurityHelper.RsaPublicKeyDoXml(AppConfig.PublicKey), aesKey),
            data = SecurityHelper.AesEncryptToBase64(aesKey, Encoding.UTF8.GetBytes(question)),
        };
        return Encoding.UTF8.GetBytes(JsonConvert.SerializeObject(envelope));
    }

    private static IEnumerator Await(WebRequest request, byte[] aesKey, OnRemoteArchiveSuccess? success, OnRemoteArchiveFail? fail)
    {
        yield return request;
        if (request.Result != WebResult.Success)
        {
            // The service's own explanation comes first, then the status text, and the transport
            // error only when there is neither.
            fail?.Invoke(request.StatusCode, request.ResponseHeader(ArchiveService.ErrorHeader) ?? request.StatusText ?? request.Error!);
        }
        else if (request.Text == "")
        {
            fail?.Invoke(0, "body is null");
        }
        else if (TryOpen(request.Text, aesKey, out var text))
        {
            success?.Invoke(text);
        }
        else
        {
            fail?.Invoke(0, text);
        }
    }

    // The value or, when there is none, why.
    private static bool TryOpen(string body, byte[] aesKey, out string text)
    {
        // Logged as received, so the value in it is still encrypted.
        KwdArchiveLogger.Log("resultStr:" + body);
        try
        {
            var reply = JsonConvert.DeserializeObject<Reply>(body);
            var isSuccess = reply?.code == "0";
            // Only the code "0" counts as success. A reply of JSON null has no code and fails with
            // an empty message, while a decryption that yields null succeeds with an empty text.
            text = isSuccess
                ? Encoding.UTF8.GetString(SecurityHelper.AesDecrypt(aesKey, Convert.FromBase64String(reply!.data ?? "")) ?? [])
                : reply?.message ?? "";
            return isSuccess;
        }
        catch (Exception error) when (error is JsonException or FormatException or CryptographicException)
        {
            text = $"The reply cannot be read: {error.Message}";
            return false;
        }
    }

    /// <summary>
    /// The member names are the keys of the service's JSON, so renaming one breaks the reading.
    /// </summary>
    private sealed record Reply(string? code, string? message, string? data);
}
