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
        where T : UnionCommon => how.Post(api, Hear(onSuccess, onFailure), onFailure, fields);

    /// <summary>What to do with a reply: the failure also follows a refusal, once the player has been told.</summary>
    public static Action<T> Hear<T>(Action<T> onSuccess, Action? onFailure)
        where T : UnionCommon => reply =>
        {
            if (reply.IsSuccess)
            {
                onSuccess(reply);
                return;
            }

            ShowRefusal(reply.Result);
            onFailure?.Invoke();
        };

    /// <summary>Tells the player. Who is no longer in a union is led out of its screens.</summary>
    public static void ShowRefusal(int result)
    {
        UICommonTools.ShowTips($"工会异常状态{result}");
        if (result == (int)UnionResult.NoUnion && UnionProxy.GetInstance().IsInUnion)
        {
            UnionProxy.GetInstance().Forget();
        }
    }
}
