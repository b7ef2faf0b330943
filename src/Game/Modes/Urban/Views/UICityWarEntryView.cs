/*
 * Applies one rule, HasNews, to both the banner's own red dot and the dot of the big map tab, so
 * that the two agree.
 */
namespace Game.Modes.Urban;

/// <summary>The banner of the urban chapters on the big map.</summary>
public sealed class UICityWarEntryView(UIBigMapBanner banner) : BigMapEntry(banner)
{
    protected override bool HasRedpoint => HasNews();

    public override void OnRefreshLocalization()
    {
        var completed = UrbanChapterListProxy.GetInstance().GetCompletedChapters().Count();
        Banner.ShowRank("urban_completed", $"{completed}/{Rows<UrbanChapterItem>.All.Count}", "icon-map");
    }

    /// <summary>
    /// HasNews is static so that the tab can ask it without a banner existing.
    /// </summary>
    [GameStep(GamePhase.Start, 28, 2)]
    internal static void LightTheMainTab() => MainTabRedpoints.GetInstance().Add(MainTab.BigMap, HasNews);

    protected override void OnEnter() => UIManager.GetInstance().Open<UIUrbanChapterListView>();

    /// <summary>
    /// A closed system shows no dot, whatever the other two sources say.
    /// </summary>
    private static bool HasNews() => SystemManagement.IsSystemOpen(SystemIds.UrbanChapters)
        && (CityWarChapterPackageSystem.GetInstance().redpointValue
            || SettingProxy.GetInstance().IsShowSystemEntranceRedpoint(SystemIds.UrbanChapters));
}
