using Fields = (string Name, object Value)[];

namespace Game.Union;

/// <summary>Sends the union's requests, and tells the player why one was refused.</summary>
public static class UnionApi
{
    // When the server does not answer, the screen simply stays as it is.
    public static readonly GameRequest Deed = GameRequest.Deed with { FailureTip = "" };

    public static readonly GameRequest MaskedLook = GameRequest.MaskedLook with { FailureTip = "" };

    /// <summary>A deed of which only the success matters.</summary>
    public static void Ask(string api, Action<UnionCommon> onSuccess, params Fields fields) => Ask<UnionCommon>(api, onSuccess, fields);

    public static void Ask<T>(string api, Action<T> onSuccess, params Fields fields)
        where T : UnionCommon => Send(Deed, api, onSuccess, null, fields);

    public static void Send<T>(GameRequest how, string api, Action<T> onSuccess, Action? onFailure, params Fields fields)
        where T : UnionCommon => how.Post<T>(
            api,
            reply =>
            {
                if (reply.IsSuccess)
                {
                    onSuccess(reply);
                    return;
                }

                ShowRefusal(reply.Result);
                onFailure?.Invoke();
            },
            onFailure,
            fields);

    public static void ShowRefusal(int result) => UICommonTools.ShowTips($"工会异常状态{result}");
}
