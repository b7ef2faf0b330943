namespace Game.Services;

/// <summary>The rules of the video offers: switch, daily limit and pauses. No film is shown: a ready offer pays at once.</summary>
public sealed class AdSystem : SingletonObject<AdSystem>, IChangeUser
{
    private readonly Dictionary<int, long> _ownPauseEnds = [];
    private readonly Dictionary<int, long> _publicPauseEnds = [];

    private static AdProxy Store => AdProxy.GetInstance();

    public AdTableData? GetAdTableData(int adID) => Rows<AdTableData>.Find(adID);

    public bool AdIsReachUpperLimit(int adID) => Store.ReachUpperLimit_TodayPlayTimes(adID);

    public bool AdIsReady(int adID) => GetAdTableData(adID) is { Switch: 1 } && !AdIsReachUpperLimit(adID) && SecondsToWait(adID) == 0;

    /// <summary>What is left of the offer's pause; members of the gift club have none.</summary>
    public int SecondsToWait(int adID)
    {
        if (Store.IsAdVip || GetAdTableData(adID) is not { } row)
        {
            return 0;
        }

        var end = Math.Max(_ownPauseEnds.GetValueOrDefault(adID), _publicPauseEnds.GetValueOrDefault(row.PlayType));
        return (int)Math.Max(0, end - TimeHelper.GetTimeStamp());
    }

    /// <summary>The callback always runs, at once, and hears true only after the play has been counted.</summary>
    public void PlayAd(int adId, Action<int, bool, object?> callback, object? userdata)
    {
        var row = GetAdTableData(adId);
        if (row != null && !AdIsReady(adId))
        {
            Refuse(adId);
            callback(adId, false, userdata);
            return;
        }

        BIEventHelper.SendEvent("PlayAd", ("Type", Store.IsAdVip ? "VIP" : "Gift"));
        Store.PlayAdOnceTime(adId);
        if (row != null)
        {
            var publicEnd = _publicPauseEnds[row.PlayType] = TimeHelper.GetTimeStamp() + (long)row.PublicCD;
            _ownPauseEnds[adId] = publicEnd + row.CD;
        }

        callback(adId, true, userdata);
    }

    public void ChangeUser()
    {
        _ownPauseEnds.Clear();
        _publicPauseEnds.Clear();
    }

    private void Refuse(int adId)
    {
        var isUsedUp = AdIsReachUpperLimit(adId);
        BIEventHelper.SendEvent("PlayAd", ("Type", isUsedUp ? "DayLimit" : "NoLoaded"));
        UICommonTools.ShowTips(isUsedUp ? "video_used_up" : "暂无广告提示文字");
    }
}
