namespace Game.Modes.Fishing;

/// <summary>Shows another angler: at once with what is known of them, and again when the server has answered.</summary>
public static class FisherInfo
{
    private static ProfileRecords<FisherInfoModel> Records => Cache.Instance.Records;

    public static FisherInfoModel? Known(string uid) => Records.Find(uid);

    public static void Request(string uid)
    {
        UIManager.GetInstance().Open<UIFisherInfoView>(new UIFisherInfoModel(Known(uid)));
        Records.Ask(uid, static info => MSG_FISHER_INFO_REFRESH.Post(new UIFisherInfoModel(info)), callBack: null);
    }

    private sealed class Cache : CSingleton<Cache>
    {
        public ProfileRecords<FisherInfoModel> Records { get; } = new("showfishinfo", static info => info.Uid);
    }
}
