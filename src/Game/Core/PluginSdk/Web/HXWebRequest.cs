/*
 * Builds web requests with a time limit chosen by what they fetch, and offers them in two ways.
 * Get and Post return the WebRequest itself, which GetTexture and GetAssetBundle await; the
 * callback variants hand it to a routine running Report, which waits for the end and turns the
 * result into a success flag and one text. Both kinds of post pass through the form overload of
 * Post, where a caller's content type takes precedence. No state is kept between calls.
 */
using System.Collections;
using System.Text;
using VURUD.Util;
using Headers = System.Collections.Generic.IReadOnlyDictionary<string, string>;

namespace VURUD.Plugin;

/// <summary>GET and POST requests that can be awaited, or that report success and text to a callback on the main thread.</summary>
public static class HXWebRequest
{
    private const string UnknownType = "WebRequest error, no request instance";
    private const string ContentType = "Content-Type";
    private const string Signature = "sign";
    private const string BundleExtension = ".bundle";
    private const float TextTimeout = 30;
    private const float TextureTimeout = 60;
    private const float AssetBundleTimeout = 600;

    public static WebRequest Get(string url, RequestGetType type = RequestGetType.Text, Headers? headers = null) =>
        WebRequest.Get(url, TimeoutOf(type), headers);

    /// <summary>Posts a form, url-encoded or in several parts. A content type among the headers replaces the form's own.</summary>
    public static WebRequest Post(string url, HttpContent form, Headers? headers = null)
    {
        // Header names are compared without regard to case, so "content-type" counts too; null
        // headers leave the form's type in place.
        if (headers?.Keys.Contains(ContentType, StringComparer.OrdinalIgnoreCase) == true)
        {
            // Cleared so that it does not compete with the caller's. A multipart form carries its
            // boundary in this type, so the replacement has to name the same boundary.
            form.Headers.ContentType = null;
        }

        return WebRequest.Post(url, form, TextTimeout, headers);
    }

    /// <summary>
    /// Sends the text as UTF-8 bytes. ByteArrayContent sets no content type of its own, so the type
    /// is just what ContentTypeOf returns, with no charset added: Json gives "application/json". A
    /// content type among the headers still wins, because the call ends in the form overload.
    /// </summary>
    public static WebRequest Post(string url, RequestPostType type, string stringContent, Headers? headers = null)
    {
        var body = new ByteArrayContent(Encoding.UTF8.GetBytes(stringContent)) { Headers = { ContentType = new(ContentTypeOf(type)) } };
        return Post(url, body, headers);
    }

    /// <summary>
    /// The request is built before the routine starts, so an undefined type throws to the caller
    /// here and does not reach the callback.
    /// </summary>
    public static void GetWithCallback(
        string url, Action<bool, string>? callback, Headers? headers = null, RequestGetType type = RequestGetType.Text) =>
        Routine.Start(Report(Get(url, type, headers), callback));

    public static void PostWithCallback(string url, HttpContent form, Action<bool, string>? callback, Headers? headers = null) =>
        Routine.Start(Report(Post(url, form, headers), callback));

    /// <summary>Posts a text and writes both sides of the exchange to the SDK's log.</summary>
    public static void PostWithCallback(
        string url, RequestPostType type, string stringContent, Action<bool, string>? callback, Headers? headers = null)
    {
        // Kept in a local because the closure below reads its outcome for the log.
        var request = Post(url, type, stringContent, headers);
        HXPluginComm.Log.I(["post url ", url]);
        HXPluginComm.Log.I(["post content ", stringContent]);
        if (headers is not null)
        {
            // Only the logged copy lacks the signature; the request was built from the full
            // headers.
            HXPluginComm.Log.I(["post headers ", Json.Serialize(WithoutSignature(headers))]);
        }

        Routine.Start(Report(request, (success, text) =>
        {
            // Logged before the callback runs, so the outcome is on record even when the callback
            // throws or is null.
            LogOutcome(request);
            callback?.Invoke(success, text);
        }));
    }

    /// <summary>A downloaded picture, or null.</summary>
    public static async Task<Sprite?> GetTexture(string url, string fileName)
    {
        var request = await Get(Join(url, fileName), RequestGetType.Texture);
        return Sprite.FromImage(fileName, request.Bytes);
    }

    /// <summary>The asset of that name and type from the downloaded bundle of the same name, or null.</summary>
    public static async Task<T?> GetAssetBundle<T>(string url, string fileName) where T : class
    {
        // One lower-case name serves both lookups: "Hero" downloads "hero.bundle" and asks it for
        // "hero".
        var name = fileName.ToLowerInvariant();
        var request = await Get(Join(url, name + BundleExtension), RequestGetType.AssetBundle);
        return request.Result == WebResult.Success ? new AssetBundle(request.Bytes).Load(name).OfType<T>().FirstOrDefault() : null;
    }

    /// <summary>
    /// Adds a slash only where it is missing: "a" and "a/" joined with "b" both give "a/b".
    /// </summary>
    private static string Join(string url, string fileName) => url.EndsWith('/') ? url + fileName : $"{url}/{fileName}";

    private static float TimeoutOf(RequestGetType type) => type switch
    {
        RequestGetType.Text => TextTimeout,
        RequestGetType.Texture => TextureTimeout,
        RequestGetType.AssetBundle => AssetBundleTimeout,
        _ => throw new InvalidOperationException(UnknownType),
    };

    private static string ContentTypeOf(RequestPostType type) => type switch
    {
        RequestPostType.urlencoded => "application/x-www-form-urlencoded",
        RequestPostType.Json => "application/json",
        RequestPostType.Xml => "text/xml",
        _ => throw new InvalidOperationException(UnknownType),
    };

    /// <summary>
    /// Makes a copy, so the caller's headers stay as they are; "Sign" and "SIGN" are left out as
    /// well.
    /// </summary>
    private static Dictionary<string, string> WithoutSignature(Headers headers) =>
        headers.Where(header => !header.Key.Equals(Signature, StringComparison.OrdinalIgnoreCase)).ToDictionary();

    private static IEnumerator Report(WebRequest request, Action<bool, string>? callback)
    {
        // The routine waits on the request here; Result, Text and Error are read only after it has
        // ended.
        yield return request;
        var success = request.Result == WebResult.Success;
        // On failure the text is the error, or an empty string when there is none.
        callback?.Invoke(success, success ? request.Text : request.Error ?? "");
    }

    private static void LogOutcome(WebRequest request)
    {
        // Only these two kinds of failure have a flag; with another one both read False, and just
        // the error line below can tell of it.
        var isHttpError = request.Result == WebResult.ProtocolError;
        var isNetworkError = request.Result == WebResult.ConnectionError;
        HXPluginComm.Log.I([
            "post complete ", "isDone=", $"{request.IsDone}", "isHttpError=", $"{isHttpError}", "isNetworkError=", $"{isNetworkError}",
        ]);
        if (request.Error is { } error)
        {
            HXPluginComm.Log.E(["post response error: ", error]);
        }
    }
}
