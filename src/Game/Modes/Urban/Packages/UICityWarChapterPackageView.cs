/*
 * Shows the packages of one chapter at a time and opens by itself when a chapter is completed.
 * Opening asks the server for the purchase counts, and the reply redraws the stall through the
 * refresh message. A tap on a tab changes the chosen chapter and redraws everything from the
 * tables and the package system, so the view itself keeps only the chapter's id.
 */
namespace Game.Modes.Urban;

/// <summary>The souvenir stall: a tab for each chapter, with its packages.</summary>
public sealed class UICityWarChapterPackageView : UIBaseView<UICityWarChapterPackageComponents, UICityWarChapterPackageModel>
{
    private int _chapterID;

    protected override UICityWarChapterPackageModel DefaultModel => new();

    private static CityWarChapterPackageSystem Shop => CityWarChapterPackageSystem.GetInstance();

    /// <summary>
    /// Chapters without packages get no tab, which also lets FirstOf find a package for each tab.
    /// </summary>
    private static List<UrbanChapterItem> Chapters =>
        [.. Rows<UrbanChapterItem>.All.Where(chapter => CityWarChapterPackageSystem.PackagesOf(chapter.ID).Any())];

    [GameStep(GamePhase.Start, 28, 1)]
    internal static void OpenAfterCompletedChapters() => MSG_URBAN_CHAPTER_COMPLETED.Listen(SingletonManager.GameScope, chapterID =>
        UIManager.GetInstance().Open<UICityWarChapterPackageView>(new UICityWarChapterPackageModel(chapterID)));

    protected override void OnOpenFunction()
    {
        MSG_CITY_WAR_CHAPTER_PACKAGE_REFRESH.Listen(OpenScope, RefreshLocalizationFunction);
        Shop.Request_CityWarChapterPackage();
        // Without a chapter from the model, the first one that sells anything is chosen.
        SetSelectedChapter(Model.DefaultChapterID > 0 ? Model.DefaultChapterID : Chapters[0].ID);
    }

    /// <summary>
    /// Closing the stall counts as having seen the offers, so the red point is cleared here and on
    /// the server.
    /// </summary>
    protected override void OnCloseFunction() => Shop.Request_ClearRedpoint();

    /// <summary>
    /// Runs on each refresh message as well as on a change of tab, so it must be able to run
    /// repeatedly; Clicked.Set is called anew for each tab.
    /// </summary>
    protected override void RefreshLocalizationFunction()
    {
        var shown = Rows<UrbanChapterItem>.Get(_chapterID);
        Ui.Picture.Show(shown, FirstOf(shown).bgAssetName);
        Ui.Chapter.Key = shown.LevelResName;
        Ui.Packages.Show(CityWarChapterPackageSystem.PackagesOf(_chapterID).Select(OfferOf));
        Ui.Tabs.Show(Chapters, (tab, chapter) =>
        {
            tab.Root.Name = $"Tab{chapter.ID}";
            tab.Landmark.Show(FirstOf(chapter).toggleBgAssetName);
            tab.Landmark.Grey = !UrbanChapterListProxy.GetInstance().IsChapterCompleted(chapter.ID);
            tab.Chosen.Active = chapter.ID == _chapterID;
            tab.Root.Clicked.Set(() => SetSelectedChapter(chapter.ID));
        });
    }

    /// <summary>
    /// PackagesOf sorts by limitType, so the package with the lowest one supplies the chapter's
    /// pictures. First throws if the chapter has no package.
    /// </summary>
    private static CityWarChapterPackageTableData FirstOf(UrbanChapterItem chapter) =>
        CityWarChapterPackageSystem.PackagesOf(chapter.ID).First();

    private static Offer OfferOf(CityWarChapterPackageTableData package)
    {
        // The limit type is part of the text key: type 2 looks up "都市大作战礼包限定2", so a new type
        // needs a text of its own.
        var title = $"{Localization.Format(package.packageNameKey)} · {Localization.Format($"都市大作战礼包限定{package.limitType}")}";
        return new Offer($"Package{package.id}", title, package.dropID, () => Shop.PurchasePackage(package.id))
        {
            Product = package.payID,
            Note = Localization.Format("都市大作战限购次数文字", Shop.TimesLeft(package)),
            Unavailable = Shop.TimesLeft(package) > 0 ? null : "shop_sold_out",
        };
    }

    private void SetSelectedChapter(int chapterID)
    {
        _chapterID = chapterID;
        RefreshLocalizationFunction();
        // Called only when a tab is chosen, not when a refresh message redraws the offers.
        Ui.Packages.Present();
    }
}
