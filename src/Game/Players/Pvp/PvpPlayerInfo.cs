namespace Game.Players;

/// <summary>Shows another player's info: at once with what is known of them, and again when the server has answered.</summary>
public static class PvpPlayerInfo
{
    private const int MaskSeconds = 3;

    public static void Request(string uid, RankType module) => RequestWithCallBack(uid, module, null);

    /// <summary>The callback hears whether the record came; for the player's own id nothing happens at all.</summary>
    public static void RequestWithCallBack(string uid, RankType module, Action<bool>? callBack)
    {
        if (uid == User.UserID)
        {
            return;
        }

        var known = Cache.Instance.Records.GetValueOrDefault(uid);
        Cache.Instance.Awaited = (uid, module);
        OpenView(known, module);
        if (known == null)
        {
            var mask = new UITopMaskModel(useSafeTimer: true, MaskSeconds) { timeOutCallback = UICommonTools.ShowNoAnswer };
            UIManager.GetInstance().Open<UITopMaskView>(mask);
        }

        NetWorkHelper.Request<PvpPlayerInfoModel>(
            "showplayer",
            record => OnAnswer(uid, record, callBack),
            () => OnAnswer(uid, null, callBack),
            ("playerId", uid),
            ("type", (int)module));
    }

    public static void OpenView(PvpPlayerInfoModel? model, RankType rankType) =>
        UIManager.GetInstance().Open<UIPlayerInfoView>(new UIPlayerInfoModel(model, rankType));

    public static void RefreshView(PvpPlayerInfoModel model, RankType rankType) =>
        MSG_PLAYER_INFO_REFRESH.Post(new UIPlayerInfoModel(model, rankType));

    private static void OnAnswer(string uid, PvpPlayerInfoModel? record, Action<bool>? callBack)
    {
        var cache = Cache.Instance;
        if (record != null)
        {
            cache.Records[uid] = record;
        }

        // A late answer must not touch the view of the player who was tapped since.
        if (cache.Awaited is (var awaited, var rankType) && awaited == uid)
        {
            cache.Awaited = null;
            UIManager.GetInstance().CloseTopMask();
            if (record == null)
            {
                UICommonTools.ShowNoAnswer();
            }
            else if (record.Uid == uid)
            {
                RefreshView(record, rankType);
            }
        }

        callBack?.Invoke(record != null);
    }

    private sealed class Cache : CSingleton<Cache>
    {
        public Dictionary<string, PvpPlayerInfoModel> Records { get; } = [];

        public (string Uid, RankType RankType)? Awaited { get; set; }
    }
}
