namespace Game.Modes.Fishing;

/// <summary>Shows another angler: at once with what is known of them, and again when the server has answered.</summary>
public static class FisherInfo
{
    private const int MaskSeconds = 3;

    private static UIManager Views => UIManager.GetInstance();

    public static FisherInfoModel? Known(string uid) => Cache.Instance.Models.GetValueOrDefault(uid);

    public static void Request(string uid)
    {
        Cache.Instance.Awaited = uid;
        Views.Open<UIFisherInfoView>(new UIFisherInfoModel(Known(uid)));
        if (Known(uid) == null)
        {
            Views.Open<UITopMaskView>(new UITopMaskModel(useSafeTimer: true, MaskSeconds) { timeOutCallback = UICommonTools.ShowNoAnswer });
        }

        NetWorkHelper.Request<FisherInfoModel>("showfishinfo", info => OnAnswer(uid, info), () => OnAnswer(uid, null), ("playerId", uid));
    }

    // A late answer is only kept, so that it does not replace the angler who was tapped since.
    private static void OnAnswer(string uid, FisherInfoModel? info)
    {
        if (info != null)
        {
            Cache.Instance.Models[uid] = info;
        }

        if (Cache.Instance.Awaited != uid)
        {
            return;
        }

        Cache.Instance.Awaited = "";
        Views.CloseTopMask();
        if (info == null)
        {
            UICommonTools.ShowNoAnswer();
        }
        else if (info.Uid == uid)
        {
            MSG_FISHER_INFO_REFRESH.Post(new UIFisherInfoModel(info));
        }
    }

    private sealed class Cache : CSingleton<Cache>
    {
        public Dictionary<string, FisherInfoModel> Models { get; } = [];

        public string Awaited { get; set; } = "";
    }
}
