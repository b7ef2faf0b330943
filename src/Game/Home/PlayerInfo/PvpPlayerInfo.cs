namespace Game.Home;

/// <summary>Shows another player's info: at once with what is known of them, and again when the server has answered.</summary>
public static class PvpPlayerInfo
{
    public static void Request(string uid, RankType module) => RequestWithCallBack(uid, module, null);

    /// <summary>The callback hears whether the record came; for the player's own id nothing happens at all.</summary>
    public static void RequestWithCallBack(string uid, RankType module, Action<bool>? callBack)
    {
        if (uid != User.UserID)
        {
            var records = Cache.Instance.Records;
            OpenView(records.Find(uid), module);
            records.Ask(uid, record => RefreshView(record, module), callBack, ("type", (int)module));
        }
    }

    public static void OpenView(PvpPlayerInfoModel? model, RankType rankType) =>
        UIManager.GetInstance().Open<UIPlayerInfoView>(new UIPlayerInfoModel(model, rankType));

    public static void RefreshView(PvpPlayerInfoModel model, RankType rankType) =>
        MSG_PLAYER_INFO_REFRESH.Post(new UIPlayerInfoModel(model, rankType));

    private sealed class Cache : CSingleton<Cache>
    {
        public ProfileRecords<PvpPlayerInfoModel> Records { get; } = new("showplayer", static record => record.Uid);
    }
}
