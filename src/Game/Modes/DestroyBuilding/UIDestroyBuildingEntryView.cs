/*
 * Draws the trial's banner and lets the player in. OnOpen listens for the refresh message, asks
 * for the standings and meanwhile draws what is known, and the reply draws it again. OnClose ends
 * the listening. Entry needs standings that have already arrived.
 */
namespace Game.Modes.DestroyBuilding;

/// <summary>The skyline trial's banner on the big map, with the day's best damage and its rank.</summary>
public sealed class UIDestroyBuildingEntryView(UIBigMapBanner banner) : BigMapEntry(banner)
{
    private readonly Scope _shown = new();

    protected override bool HasRedpoint => UICastleViewRedPointHelper.DestroyBuildingHasPoint();

    private static DestroyBuildingSystem Trial => DestroyBuildingSystem.GetInstance();

    public override void OnOpen()
    {
        // Drops the listener of an earlier opening, so that opening twice without a close does not
        // redraw twice per message.
        _shown.Dispose();
        MSG_DESTROY_BUILDING_REFRESH_UI.Listen(_shown, OnRefreshLocalization);
        Trial.RequestRankData();
        OnRefreshLocalization();
    }

    public override void OnRefreshLocalization()
    {
        Banner.ShowTitles(
            Localization.Format("世界BOSS玩法标题1"), $"{Localization.Format("世界BOSS玩法标题4")}{Trial.GetHighestDamage().ToString(2)}");
        Banner.ShowOpen(null);
        Banner.ShowRank("比赛模块文本3", Trial.RankText);
        Banner.SetTrendStatus(Trial.IsRanked ? UIBigMapBanner.TrendStatus.Rise : UIBigMapBanner.TrendStatus.Hide);
    }

    public override void OnClose() => _shown.Dispose();

    protected override void OnEnter()
    {
        // Without standings the tap only shows a notice and asks again, so a later tap can
        // succeed. The red point stays, as MarkVisited is not reached.
        if (Trial.GetServerRankData() == null)
        {
            UICommonTools.ShowNoAnswer();
            Trial.RequestRankData();
            return;
        }

        UIManager.GetInstance().Open<UIDestroyBuildingView>();
        Trial.MarkVisited();
        BIEventHelper.SentDBDailyBossJoinEvent();
    }
}
