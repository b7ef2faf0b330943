using System.Globalization;
using Newtonsoft.Json;

namespace Game.Net;

using Fields = (string Name, object Value)[];

/// <summary>
/// How the game server is asked for a typed reply, and what the player notices of it. A deed changes something there; a look changes
/// nothing, so it may be asked again: <see cref="RequestTraffic"/> sees to it that none shows what was before a deed. Each request ends
/// with exactly one of its two callbacks, unless its login ends first: the reply would belong to another player.
/// </summary>
/// <param name="FailureTip">The text for a server that does not answer; empty to keep quiet about it.</param>
public sealed record GameRequest(string FailureTip)
{
    private const string RefusedTip = "tips文字key23";

    // The HTTP codes of a server that is there and says no.
    private const int FirstRefusal = 400;
    private const int FirstServerFault = 500;

    /// <summary>A deed in the background; the player never hears of it.</summary>
    public static readonly GameRequest Report = new("");

    /// <summary>A deed that a button starts: the screen is deaf to taps until the answer, and the same deed is never out twice.</summary>
    public static readonly GameRequest Deed = new(UICommonTools.NoAnswerTip) { HasMask = true };

    /// <summary>A look that nobody waits for.</summary>
    public static readonly GameRequest Poll = Report with { IsLook = true };

    /// <summary>A look that the player waits for, whose asker says so when it takes too long and still uses what comes late.</summary>
    public static readonly GameRequest PatientLook = Poll with { IsPatient = true };

    /// <summary>A look that the player waits for.</summary>
    public static readonly GameRequest Look = new(UICommonTools.NoAnswerTip) { IsLook = true };

    /// <summary>A look without which the player cannot go on; the screen is deaf to taps until it has come.</summary>
    public static readonly GameRequest MaskedLook = Look with { HasMask = true };

    private delegate void Transport(string api, int timeout, Dictionary<string, string> fields, NetworkConnect.DelReqHeadDate onResponse);

    /// <summary>In milliseconds.</summary>
    public int Timeout { get; init; } = GameConstants.ReqTimeOut;

    /// <summary>Deeds of one queue go out one after the other, so that no answer is older than the last. By default an API's own.</summary>
    public string? Queue { get; init; }

    internal bool IsLook { get; private init; }

    internal bool HasMask { get; private init; }

    internal bool IsPatient { get; private init; }

    internal bool IsAwaited => HasMask || IsPatient || FailureTip != "";

    /// <summary>Numbers and texts travel as they are, anything else as JSON.</summary>
    public void Post<T>(string api, Action<T> onReply, Action? onFailure, params Fields fields) =>
        Send(NetWorkHelper.UserPostRequest, api, onReply, onFailure, fields);

    public void Post<T>(string api, Action<T> onReply, params Fields fields) => Post(api, onReply, null, fields);

    public void Get<T>(string api, Action<T> onReply, Action? onFailure, params Fields fields) =>
        Send(NetWorkHelper.UserGetRequest, api, onReply, onFailure, fields);

    public void Get<T>(string api, Action<T> onReply, params Fields fields) => Get(api, onReply, null, fields);

    internal void TellFailure(long code)
    {
        if (FailureTip != "" && !RTSManager.GetInstance().IsKickedOut)
        {
            UICommonTools.ShowTips(code is >= FirstRefusal and < FirstServerFault ? RefusedTip : FailureTip);
        }
    }

    private static bool IsPlain(object value) => value is string or bool or IFormattable;

    private static string TextOf(object value) => value switch
    {
        string or bool => $"{value}",
        IFormattable number => number.ToString(null, CultureInfo.InvariantCulture),
        _ => JsonConvert.SerializeObject(value),
    };

    private void Send<T>(Transport transport, string api, Action<T> onReply, Action? onFailure, Fields fields)
    {
        var texts = fields.ToDictionary(field => field.Name, field => TextOf(field.Value));

        // Plain fields say what is asked; the others describe who asks, and change all the time.
        var subject = string.Join('&', fields.Where(field => IsPlain(field.Value)).Select(field => $"{field.Name}={texts[field.Name]}"));
        RequestTraffic.GetInstance().Add(new PendingRequest(this, api, $"{api}?{subject}")
        {
            Content = string.Join('&', texts.Values),
            Send = onResponse => transport(api, Timeout, new(texts), onResponse),
            Read = text =>
            {
                if (ReplyReader.TryRead<T>(text, out var reply, out var fault))
                {
                    onReply(reply);
                    return true;
                }

                Log.Error($"Request /{api} {fault}");
                return false;
            },
            Fail = onFailure,
        });
    }
}
