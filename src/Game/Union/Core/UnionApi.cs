using Fields = (string Name, object Value)[];

namespace Game.Union;

/// <summary>Sends the union's requests, and tells the player why one was refused.</summary>
public static class UnionApi
{
    /// <summary>What a button starts. When the server does not answer, the screen simply stays as it is.</summary>
    public static readonly GameRequest Masked = GameRequest.Masked with { FailureTip = "" };

    /// <summary>A request that the player waits for, and of which only the success matters.</summary>
    public static void Ask(string api, Action<UnionCommon> onSuccess, params Fields fields) => Ask<UnionCommon>(api, onSuccess, fields);

    public static void Ask<T>(string api, Action<T> onSuccess, params Fields fields)
        where T : UnionCommon => Send(Masked, api, onSuccess, null, fields);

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
