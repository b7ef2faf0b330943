namespace Game.Union;

using Fields = (string Name, object Value)[];

/// <summary>Sends the union's requests, and tells the player why one was refused.</summary>
public static class UnionApi
{
    /// <summary>A request that the player waits for: input is blocked meanwhile, and only a success goes on.</summary>
    public static void Ask(string api, Action<UnionReply> onSuccess, params Fields fields) => Ask(api, onSuccess, null, fields);

    public static void Ask(string api, Action<UnionReply> onSuccess, Action? onFailure, params Fields fields) => Send(
        GameRequest.Masked,
        api,
        reply =>
        {
            if (reply.IsSuccess)
            {
                onSuccess(reply);
                return;
            }

            ShowRefusal(reply);
            onFailure?.Invoke();
        },
        onFailure,
        fields);

    /// <summary>A request in the background, whose failure changes nothing.</summary>
    public static void Poll(string api, Action<UnionReply> onSuccess, params Fields fields) => Send(
        GameRequest.Silent,
        api,
        reply =>
        {
            if (reply.IsSuccess)
            {
                onSuccess(reply);
            }
        },
        null,
        fields);

    public static void ShowRefusal(UnionReply reply) => UICommonTools.ShowTips($"工会异常状态{reply.Result}");

    /// <summary>The callback hears every outcome that the server gives.</summary>
    public static void Send(GameRequest request, string api, Action<UnionReply> onReply, Action? onFailure, params Fields fields) =>
        request.Post<UnionReply>(
            api,
            reply =>
            {
                if (reply.Result == (int)UnionResult.NoUnion)
                {
                    UnionProxy.GetInstance().Forget();
                }

                onReply(reply);
            },
            onFailure,
            fields);
}
