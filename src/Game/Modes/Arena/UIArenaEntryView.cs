/*
 * Keeps the arena's banner on the big map current by redrawing it on opening and once a second.
 * The red point is set apart from that, whenever MSG_ARENA_SHOW_RED_POINT arrives; Refresh calls
 * RequestReddot once per opening. Until the player's entry and its zone are both known, the banner
 * shows placeholders.
 */
using static Game.Home.UIBigMapBanner.TrendStatus;

namespace Game.Modes.Arena;

/// <summary>The arena's banner on the big map, with the season's clock and the player's zone and rank.</summary>
public sealed class UIArenaEntryView : BigMapEntry
{
    private bool _hasAsked;

    public UIArenaEntryView(UIBigMapBanner banner)
        : base(banner) => MSG_ARENA_SHOW_RED_POINT.Listen(banner.Scope, () => banner.Redpoint.ActiveValue = IsUnlocked && HasRedpoint);

    protected override bool HasRedpoint => Arena.HasRedpoint;

    private static ArenaProxy Arena => ArenaProxy.GetInstance();

    public override void OnOpen()
    {
        _hasAsked = false;
        Refresh();
    }

    protected override void OnSecond() => Refresh();

    protected override void OnEnter() => UIArenaRankView.Enter(() => UIManager.GetInstance().Open<UIArenaRankView>());

    private void Refresh()
    {
        // Checked on every refresh and not just in OnOpen, so an arena that unlocks while the
        // banner is in view still gets its title and request.
        if (IsUnlocked && !_hasAsked)
        {
            // The league stands below the title instead.
            Banner.ShowTitles(Localization.Format(Row.Key), "");
            Arena.RequestReddot();
            _hasAsked = true;
        }

        var (isClosed, seconds) = ArenaProxy.PvpArenaIsClose();
        Banner.ShowOpen(isClosed ? "比赛模块文本1" : "比赛模块文本2", TimeHelper.GeneralTimeFormat_3Parts(seconds));
        if (Arena.me is not { } me || Rows<PvpZone>.Find(me.ZoneId) is not { } zone)
        {
            Banner.ShowRank("比赛模块文本3", "----");
            Banner.ShowZone(null);
            Banner.SetTrendStatus(Hide);
            return;
        }

        // Runs every second, mostly with an unchanged rank, so NoteRank has to bear repeats; it
        // comes before Trend is read from the same data.
        Arena.Data.NoteRank(me.rank);
        Banner.ShowRank("比赛模块文本3", $"{me.rank}");
        Banner.ShowZone(zone.ZoneIcon, zone.ZoneName);
        Banner.SetTrendStatus(Arena.Data.Trend);
    }
}
