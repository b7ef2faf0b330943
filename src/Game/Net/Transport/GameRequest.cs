using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using Newtonsoft.Json;

namespace Game.Net;

using Fields = (string Name, object Value)[];

/// <summary>
/// How the game server is asked for a typed reply, and what the player notices of it. Each request ends with one of its two callbacks,
/// unless its login has ended meanwhile: the reply would belong to another player.
/// </summary>
/// <param name="FailureTip">The text for a server that does not answer; empty to keep quiet about it.</param>
public sealed record GameRequest(string FailureTip)
{
    private const string RefusedTip = "tips文字key23";
    private const int MaskSeconds = 60;

    // The HTTP codes of a server that is there and says no.
    private const int FirstRefusal = 400;
    private const int FirstServerFault = 500;

    /// <summary>In the background; the player never hears of it.</summary>
    public static readonly GameRequest Silent = new("");

    /// <summary>
    /// A look that is repeated anyway. It waits for the answer of the one before, and fails when a masked request has been answered
    /// meanwhile, as it may know nothing of that.
    /// </summary>
    public static readonly GameRequest Poll = Silent with { IsPoll = true };

    /// <summary>Tells the player when it fails.</summary>
    public static readonly GameRequest Plain = new(UICommonTools.NoAnswerTip);

    /// <summary>What a button starts: the screen is deaf to taps until the answer, and the same request is never out twice.</summary>
    public static readonly GameRequest Masked = Plain with { HasMask = true };

    private delegate void Transport(string api, int timeout, Dictionary<string, string> fields, NetworkConnect.DelReqHeadDate onResponse);

    /// <summary>In milliseconds.</summary>
    public int Timeout { get; init; } = GameConstants.ReqTimeOut;

    private bool HasMask { get; init; }

    private bool IsPoll { get; init; }

    private static GameUserInfo? Login => AccountSDKProxy.GetInstance().GetGameUserInfo();

    /// <summary>Numbers and texts travel as they are, anything else as JSON.</summary>
    public void Post<T>(string api, Action<T> onReply, Action? onFailure, params Fields fields) =>
        Send(NetWorkHelper.UserPostRequest, api, onReply, onFailure, fields);

    public void Post<T>(string api, Action<T> onReply, params Fields fields) => Post(api, onReply, null, fields);

    public void Get<T>(string api, Action<T> onReply, Action? onFailure, params Fields fields) =>
        Send(NetWorkHelper.UserGetRequest, api, onReply, onFailure, fields);

    public void Get<T>(string api, Action<T> onReply, params Fields fields) => Get(api, onReply, null, fields);

    private static string TextOf(object value) => value switch
    {
        string or bool => $"{value}",
        IFormattable number => number.ToString(null, CultureInfo.InvariantCulture),
        _ => JsonConvert.SerializeObject(value),
    };

    private static bool TryRead<T>(string api, ConnectStage stage, string text, long code, [NotNullWhen(true)] out T? reply)
    {
        reply = default;
        var fault = $"{stage}, code {code}";
        if (stage == ConnectStage.Success && ReplyReader.TryRead(text, out reply, out fault))
        {
            return true;
        }

        Log.Error($"Request /{api} {fault}");
        return false;
    }

    private void Send<T>(Transport transport, string api, Action<T> onReply, Action? onFailure, Fields fields)
    {
        var call = new Call(Login, api, this);
        if ((HasMask || IsPoll) && !State.Instance.Out.Add(call))
        {
            return;
        }

        if (HasMask)
        {
            UIManager.GetInstance().Open<UITopMaskView>(new UITopMaskModel(useSafeTimer: true, MaskSeconds));
        }

        var deeds = State.Instance.Deeds;
        transport(api, Timeout, fields.ToDictionary(field => field.Name, field => TextOf(field.Value)), (stage, text, code) =>
        {
            if (stage == ConnectStage.Wait || !End(call))
            {
                return;
            }

            if (IsPoll && deeds != State.Instance.Deeds)
            {
                onFailure?.Invoke();
            }
            else if (TryRead<T>(api, stage, text, code, out var reply))
            {
                onReply(reply);
            }
            else
            {
                ShowFailure(code);
                onFailure?.Invoke();
            }
        });
    }

    // False for an answer that outlived its login.
    private bool End(Call call)
    {
        var state = State.Instance;
        state.Out.Remove(call);
        if (call.Login != Login)
        {
            return false;
        }

        if (HasMask)
        {
            state.Deeds++;
            if (!state.Out.Any(other => other.How.HasMask && other.Login == Login))
            {
                UIManager.GetInstance().CloseTopMask();
            }
        }

        return true;
    }

    private void ShowFailure(long code)
    {
        if (FailureTip != "")
        {
            UICommonTools.ShowTips(code is >= FirstRefusal and < FirstServerFault ? RefusedTip : FailureTip);
        }
    }

    private sealed record Call(GameUserInfo? Login, string Api, GameRequest How);

    private sealed class State : CSingleton<State>
    {
        public HashSet<Call> Out { get; } = [];

        /// <summary>The masked requests that have been answered.</summary>
        public long Deeds { get; set; }
    }
}
