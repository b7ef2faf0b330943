using static Game.Home.UIBigMapBanner.TrendStatus;

namespace Game.Modes.StarryBase;

/// <summary>The starry base's banner on the big map: the season's clock, the rank in the room, and the last season's prize.</summary>
public sealed class UIStarryBaseEntryView(UIBigMapBanner banner) : BigMapEntry(banner)
{
    private float _secondsToRefresh;

    protected override bool HasRedpoint => Season.HasRedpoint;

    private static StarryBaseSeason Season => StarryBaseSeason.GetInstance();

    private static StarryBaseProxy Store => StarryBaseProxy.GetInstance();

    public override void OnOpen()
    {
        OnRefreshLocalization();
        if (Store.Data.RoomId != "" && !Season.HasReward)
        {
            RankSystem.GetInstance().RequestData(RankType.STARRYBASE, ranks =>
            {
                if (ranks is { selfRank: >= 0 })
                {
                    Store.NoteRank(ranks.selfRank + 1);
                }
            });
        }
    }

    public override void OnUpdate(float deltaTime)
    {
        _secondsToRefresh -= deltaTime;
        if (_secondsToRefresh <= 0)
        {
            OnRefreshLocalization();
        }
    }

    public override void OnRefreshLocalization()
    {
        _secondsToRefresh = 1;
        var (saved, isActive) = (Store.Data, Season.Current is { IsActive: true });
        var line = Season.HasReward ? "event_prize_waiting" : isActive ? "PVP活动界面信息key01" : "PVP活动界面信息key02";
        Banner.ShowTitles(Localization.Format(Row.Key), IsUnlocked && Season.Current != null ? Localization.Format(line) : null);
        Banner.ShowReward(Season.HasReward);
        Banner.ShowOpen(
            isActive ? "比赛模块文本2" : "比赛模块文本1", Season.Current == null ? "----" : TimeHelper.GeneralTimeFormat_3Parts(Season.SecondsLeft));
        Banner.ShowRank(saved.CurrentRank > 0 ? "比赛模块文本3" : null, $"{saved.CurrentRank}", StarryTier.Of(Store.CurrentTier).Icon);
        Banner.SetTrendStatus(saved.CurrentRank < 0 ? Hide : saved.LastRank < 0 || saved.CurrentRank < saved.LastRank ? Rise : Fall);
    }

    protected override void OnEnter()
    {
        if (Season.HasReward)
        {
            Season.TakeReward();
        }
        else if (Season.Current is { IsActive: true })
        {
            StarryBaseSystem.GetInstance().OpenStarryBaseMainView();
        }
        else if (Season.Current == null)
        {
            UICommonTools.ShowNoAnswer();
        }
        else
        {
            UICommonTools.ShowTips("tips文字key26");
        }
    }
}
