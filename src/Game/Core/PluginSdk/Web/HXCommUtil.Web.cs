/*
 * Callback helpers for GET and POST that pass straight on to HXWebRequest; mind the argument
 * order, which is headers before callback here but callback before headers there.
 */
using Headers = System.Collections.Generic.IReadOnlyDictionary<string, string>;

namespace VURUD.Plugin;

public static partial class HXCommUtil
{
    public static void WebGet(string url, Headers? headers, Action<bool, string>? callback) =>
        HXWebRequest.GetWithCallback(url, callback, headers);

    /// <summary>Posts the fields of a url-encoded form.</summary>
    public static void WebPost(string url, Dictionary<string, string> formFields, Headers? headers, Action<bool, string>? callback) =>
        HXWebRequest.PostWithCallback(url, new FormUrlEncodedContent(formFields), callback, headers);

    /// <summary>
    /// Goes through the overload that logs the url, the body and the outcome; the form overload
    /// logs nothing.
    /// </summary>
    public static void WebPost(string url, string json, Headers? headers, Action<bool, string>? callback) =>
        HXWebRequest.PostWithCallback(url, RequestPostType.Json, json, callback, headers);
}
