global using ConnectStage = Game.Net.NetworkConnect.ConnectStage;
using System.Collections;
using System.Net.Http.Headers;
using Headers = System.Collections.Generic.IReadOnlyDictionary<string, string>;

namespace Game.Net;

/// <summary>
/// The game's one HTTP client. Every request ends with exactly one <c>Success</c> or <c>Error</c>, on the main thread and in a
/// later frame; nothing is retried. Time-outs are in milliseconds.
/// </summary>
public sealed class NetworkConnect : CSingleton<NetworkConnect>
{
    public delegate void DelReqHeadDate(ConnectStage stage, string text, long code);

    public delegate void DelReqHeadDateByte(ConnectStage stage, byte[]? data, long code);

    public enum ConnectStage
    {
        Success = 0,
        Error = 1,

        /// <summary>Still running; a GET reports it in every frame.</summary>
        Wait = 2,

        /// <summary>Never reported: a time-out arrives as <see cref="Error"/> with code 0.</summary>
        Timeout = 3,
    }

    /// <summary>Answers with the "Date" header of the reply.</summary>
    public void InitiationRequest(string url, int timeout, DelReqHeadDate callback) =>
        Get(WebRequest.Get(url), timeout, callback, request => request.ResponseHeader("Date"));

    public void GetRequest(string url, int timeout, DelReqHeadDate callback) => GetRequest(url, timeout, null, callback);

    public void GetRequest(string url, int timeout, Headers? headers, DelReqHeadDate callback) =>
        Get(WebRequest.Get(url, headers: headers), timeout, callback, request => request.Text);

    public void PostRequest(string url, int timeout, Headers fields, DelReqHeadDate callback, Headers? headers = null)
    {
        ArgumentOutOfRangeException.ThrowIfZero(fields.Count);
        Post(WebRequest.Post(url, new FormUrlEncodedContent(fields), headers: headers), timeout, callback);
    }

    public void PostRequest(string url, int timeout, string post, string ct, Headers? headers, DelReqHeadDate callback) =>
        Post(WebRequest.Post(url, new StringContent(post, MediaTypeHeaderValue.Parse(ct)), headers: headers), timeout, callback);

    public void PostRequestByte(string url, int timeout, byte[] postData, DelReqHeadDateByte callback)
    {
        var request = WebRequest.Post(url, new ByteArrayContent(postData));
        Routine.Start(Follow(request, timeout, null, arrived =>
            callback(arrived ? ConnectStage.Success : ConnectStage.Error, arrived ? request.Bytes : null, request.StatusCode)));
    }

    private static void Get(WebRequest request, int timeout, DelReqHeadDate callback, Func<WebRequest, string?> read) =>
        Routine.Start(Follow(request, timeout, () => callback(ConnectStage.Wait, "", request.StatusCode), arrived =>
        {
            var text = arrived ? read(request) : null;
            if (text is null && GameConstants.DEBUG_MODEL)
            {
                Log.Error("GetDataRequest Error URL: " + request.Url);
            }

            callback(text is null ? ConnectStage.Error : ConnectStage.Success, text ?? "", request.StatusCode);
        }));

    private static void Post(WebRequest request, int timeout, DelReqHeadDate callback) =>
        Routine.Start(Follow(request, timeout, null, arrived =>
            callback(arrived ? ConnectStage.Success : ConnectStage.Error, request.Text, request.StatusCode)));

    // Time is counted in frames, so a stall or a sleeping computer does not fail a request whose reply is waiting to be read.
    private static IEnumerator Follow(WebRequest request, int timeout, Action? onWait, Action<bool> onEnd)
    {
        using (request)
        {
            for (var elapsed = 0.0; !request.IsDone && elapsed * 1000 <= timeout; elapsed += Time.UnscaledDelta)
            {
                yield return null;
                if (onWait is not null)
                {
                    Guard.Run(onWait);
                }
            }

            if (!Guard.Run(onEnd, request.Result == WebResult.Success, "The reply to " + request.Url.Split('?')[0]))
            {
                CrashlyticsInit.Log("GetRequest error!");
            }
        }
    }
}
