namespace Game.Modes.Urban;

/// <summary>The banner of the urban chapters on the big map.</summary>
public sealed class UICityWarEntryView(UIBigMapBanner banner) : BigMapEntry(banner)
{
    protected override bool HasRedpoint => HasNews();

    public override void OnRefreshLocalization()
    {
        var (chapters, store) = (Rows<UrbanChapterItem>.All, UrbanChapterListProxy.GetInstance());
        var completed = store.Data.Data.Values().Count(chapter => chapter.HasCompleted);
        Banner.ShowRank("urban_completed", $"{completed}/{chapters.Count}", "icon-map");
    }

    [GameStep(GamePhase.Start, 28, 2)]
    internal static void LightTheMainTab() => MainTabRedpoints.GetInstance().Add(MainTab.BigMap, HasNews);

    protected override void OnEnter() => UIManager.GetInstance().Open<UIUrbanChapterListView>();

    private static bool HasNews() => SystemManagement.IsSystemOpen(SystemIds.UrbanChapters)
        && (CityWarChapterPackageSystem.GetInstance().redpointValue
            || SettingProxy.GetInstance().IsShowSystemEntranceRedpoint(SystemIds.UrbanChapters));
}
