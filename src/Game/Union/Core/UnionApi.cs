namespace Game.Union;

using Fields = (string Name, object Value)[];

/// <summary>Sends the union's requests, and tells the player why one was refused.</summary>
public static class UnionApi
{
    private const int MaskSeconds = 60;

    private static UIManager Views => UIManager.GetInstance();

    /// <summary>A request that the player waits for: input is blocked meanwhile, and only a success goes on.</summary>
    public static void Ask(string api, Action<UnionReply> onSuccess, params Fields fields) => Ask(api, onSuccess, null, fields);

    public static void Ask(string api, Action<UnionReply> onSuccess, Action? onFailure, params Fields fields)
    {
        Views.Open<UITopMaskView>(new UITopMaskModel(true, MaskSeconds));
        Send(api, reply =>
        {
            Views.CloseTopMask();
            if (reply is { IsSuccess: true })
            {
                onSuccess(reply);
                return;
            }

            UICommonTools.ShowTips(reply == null ? "tips文字key18" : $"工会异常状态{reply.Result}");
            onFailure?.Invoke();
        }, fields);
    }

    /// <summary>A request in the background, whose failure changes nothing.</summary>
    public static void Poll(string api, Action<UnionReply> onSuccess, params Fields fields) => Send(api, reply =>
    {
        if (reply is { IsSuccess: true })
        {
            onSuccess(reply);
        }
    }, fields);

    /// <summary>The callback hears null when no readable answer came, and nothing after a logout.</summary>
    public static void Send(string api, Action<UnionReply?> onReply, params Fields fields)
    {
        var asker = User.UserID;
        var form = fields.ToDictionary(field => field.Name, field => FormattableString.Invariant($"{field.Value}"));
        NetWorkHelper.UserPostRequest(api, GameConstants.ReqTimeOut, form, (stage, text, _) =>
        {
            if (!User.IsLoggedIn || asker != User.UserID)
            {
                return;
            }

            var reply = stage == ConnectStage.Success ? RankSystem.JsonToObj<UnionReply>(text) : null;
            if (reply == null)
            {
                Log.Error($"Request /{api} {stage} ");
            }
            else if (reply.Result == (int)UnionResult.NoUnion)
            {
                UnionProxy.GetInstance().Forget();
            }

            onReply(reply);
        });
    }
}
