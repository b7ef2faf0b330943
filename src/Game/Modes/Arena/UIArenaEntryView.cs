using static Game.Home.UIBigMapBanner.TrendStatus;

namespace Game.Modes.Arena;

/// <summary>The arena's banner on the big map, with the season's clock and the player's zone and rank.</summary>
public sealed class UIArenaEntryView(UIBigMapBanner banner) : BigMapEntry(banner)
{
    private float _secondsToRefresh;

    protected override bool HasRedpoint => Arena.HasRedpoint;

    private static ArenaProxy Arena => ArenaProxy.GetInstance();

    public override void OnOpen()
    {
        Refresh();
        if (IsUnlocked)
        {
            // The league stands below the title instead.
            Banner.ShowTitles(Localization.Format(Row.Key), "");
            Arena.RequestReddot();
        }
    }

    public override void OnUpdate(float deltaTime)
    {
        _secondsToRefresh -= deltaTime;
        if (_secondsToRefresh <= 0)
        {
            Refresh();
        }
    }

    protected override void OnEnter()
    {
        if (ArenaProxy.PvpArenaIsClose().IsClosed)
        {
            UICommonTools.ShowTips("tips文字key26");
            return;
        }

        UIManager.GetInstance().Open<UIArenaRankView>();
    }

    private void Refresh()
    {
        _secondsToRefresh = 1;
        var (isClosed, seconds) = ArenaProxy.PvpArenaIsClose();
        Banner.ShowOpen(isClosed ? "比赛模块文本1" : "比赛模块文本2", TimeHelper.GeneralTimeFormat_3Parts(seconds));
        if (Arena.me is not { } me || Rows<PvpZone>.Find(me.ZoneId) is not { } zone)
        {
            Banner.ShowRank("比赛模块文本3", "----");
            Banner.ShowZone(null);
            Banner.SetTrendStatus(Hide);
            return;
        }

        var saved = Arena.Data;
        if (saved.CurrentRank != me.rank)
        {
            (saved.LastRank, saved.CurrentRank) = (saved.CurrentRank, me.rank);
        }

        Banner.ShowRank("比赛模块文本3", $"{saved.CurrentRank}");
        Banner.ShowZone(zone.ZoneIcon, zone.ZoneName);
        Banner.SetTrendStatus(saved.LastRank < 0 || saved.CurrentRank < saved.LastRank ? Rise : Fall);
    }
}
