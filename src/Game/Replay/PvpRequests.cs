using Newtonsoft.Json;

namespace Game.Replay;

/// <summary>The posted requests of the modes whose fights the server works out.</summary>
public static class PvpRequests
{
    private const int TimeOut = 50000;
    private const int MaskSeconds = 60;

    public static (string, string) Json(string field, object value) => (field, JsonConvert.SerializeObject(value));

    public static (string, string) Team(List<int> roleIds) => Json("playerInfo", PlayerInfo.GetMyInfo(roleIds));

    /// <summary>The callback hears null when no readable reply came, and nothing once the player has logged out.</summary>
    public static void Post<T>(string api, Action<T?> onReply, params (string, string)[] fields)
        where T : class
    {
        var asker = User.UserID;
        NetWorkHelper.UserPostRequest(api, TimeOut, fields.ToDictionary(), (stage, text, _) =>
        {
            if (stage == ConnectStage.Wait || asker != User.UserID || !Player.GetInstance().IsLoaded)
            {
                return;
            }

            if (stage != ConnectStage.Success)
            {
                Log.Error($"Request /{api} {stage} ");
            }

            onReply(stage == ConnectStage.Success ? RankSystem.JsonToObj<T>(text) : null);
        });
    }

    /// <summary>The same, with the screen deaf to taps until the answer.</summary>
    public static void PostMasked<T>(string api, Action<T?> onReply, params (string, string)[] fields)
        where T : class
    {
        UIManager.GetInstance().Open<UITopMaskView>(new UITopMaskModel(useSafeTimer: true, MaskSeconds));
        Post<T>(
            api,
            reply =>
            {
                UIManager.GetInstance().CloseTopMask();
                onReply(reply);
            },
            fields);
    }
}
