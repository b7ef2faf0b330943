/*
 * Shows a card for each row of UrbanChapterItem and keeps no state of its own about them. Opening,
 * a language change, a tap on an open chapter and a reset in the info view all lead to
 * RefreshLocalizationFunction, which fills every card again through ShowCard. A tap on an open
 * chapter goes on to UIUrbanChapterInfoView, while a locked one only has its padlock refuse.
 */
namespace Game.Modes.Urban;

/// <summary>All chapters, with how far each is explored or what it takes to open it.</summary>
public sealed class UIUrbanChapterListView : UIBaseView<UIUrbanChapterListComponents, UIUrbanChapterListModel>
{
    [Jump(SystemIds.UrbanChapters)]
    internal static void Jump(object? args) => UIManagerExtension.GoTo<UIUrbanChapterListView>();

    /// <summary>
    /// Used when the view is opened without a model, as from the banner: no chapter counts as just
    /// completed.
    /// </summary>
    protected override UIUrbanChapterListModel DefaultModel => new();

    private static UrbanChapterListProxy Store => UrbanChapterListProxy.GetInstance();

    protected override void OnLoadedFunction()
    {
        Ui.Help.Clicked.Add(CityWarHelper.ShowHelp);
        Ui.Shop.Clicked.Add(OpenPackages);
        Ui.ShopDot.Watch(() => CityWarChapterPackageSystem.GetInstance().redpointValue);
    }

    protected override void OnOpenFunction()
    {
        RefreshLocalizationFunction();
        Ui.Scroll.Offset = System.Numerics.Vector2.Zero;
        Ui.Chapters.Parent.Cascade();
        // Posted last, so that listeners find the cards already filled.
        if (Model.IsChapterSuccessed)
        {
            MSG_URBAN_CHAPTER_COMPLETED.Post(Model.ChapterID);
        }
    }

    protected override void RefreshLocalizationFunction() => Ui.Chapters.Show(Rows<UrbanChapterItem>.All, ShowCard);

    private static void OpenPackages()
    {
        if (Store.GetCompletedChapters().Any())
        {
            UIManager.GetInstance().Open<UICityWarChapterPackageView>();
            return;
        }

        UICommonTools.ShowTips("都市大作战商店未解锁提示文字");
    }

    private static void ShowConditions(UIUrbanChapterListComponents.Card card, UrbanChapterItem chapter)
    {
        card.Condition1.Active = chapter.IsLimitedByMainLine;
        card.Condition1.Color = Theme.ColorOf(chapter.HasPassedLevel ? "fine-light" : "white");
        // UnlockLevelID is negative when the main line sets no condition, so the lookup may find
        // nothing. The line is hidden in that case and its text does not matter.
        if (LevelCatalogue.Find(chapter.UnlockLevelID) is { } level)
        {
            card.Condition1.Format("都市作战章节解锁条件1", level.Name, level.levelNumberShowing);
        }

        card.Condition2.Active = chapter.IsLimitedByOtherChapter;
        card.Condition2.Color = Theme.ColorOf(chapter.HasExploredEnough ? "fine-light" : "white");
        if (Rows<UrbanChapterItem>.Find(chapter.UnlockID) is { } gate)
        {
            // Percentage is a score of the other chapter, not a percentage, and is converted for
            // display: 60 with a TreasureChestMax of 80 shows as 75. The 100f also keeps the
            // division from being done in integers.
            var percent = 100f * chapter.Percentage / gate.TreasureChestMax;
            card.Condition2.Format("都市作战章节解锁条件2", Localization.Format(gate.LevelResName), percent);
        }
    }

    private void ShowCard(UIUrbanChapterListComponents.Card card, UrbanChapterItem chapter)
    {
        var isOpen = chapter.IsUnlock;
        card.Root.Name = $"Chapter{chapter.ID}";
        // Set, where the fixed buttons use Add, because ShowCard runs again for the same card on
        // each refresh and the handlers must not pile up.
        card.Root.Clicked.Set(() => OnClick(card, chapter));
        card.Picture.Show(chapter);
        card.Title.Key = chapter.LevelResName;
        (card.Unlocked.Active, card.Locked.Active) = (isOpen, !isOpen);
        card.Progress.Value = chapter.Progress;
        card.Percent.Text = UIHelper.FormatPercent(chapter.Progress, "F0");
        card.Running.Active = UrbanActivatingChapterProxy.GetInstance().IsRunning(chapter.ID);
        (card.New.Active, card.Done.Active) = (Store.HasNewFlag(chapter.ID), Store.IsChapterCompleted(chapter.ID));
        ShowConditions(card, chapter);
    }

    private void OnClick(UIUrbanChapterListComponents.Card card, UrbanChapterItem chapter)
    {
        if (!chapter.IsUnlock)
        {
            card.Padlock.Refuse();
            return;
        }

        // Touched comes before the refresh, so that ShowCard reads the chapter's New flag after it
        // and not before.
        Store.Touched(chapter.ID);
        RefreshLocalizationFunction();
        var info = new UIUrbanChapterInfoModel(chapter.ID, isInChapter: false) { OnReset = RefreshLocalizationFunction };
        UIManager.GetInstance().Open<UIUrbanChapterInfoView>(info);
    }
}
