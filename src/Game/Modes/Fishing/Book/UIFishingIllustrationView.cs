/*
 * Shows a cell for each chapter with its picture, the number found and a dot for new items; a
 * click opens the chapter. Messages from the book redraw the cells while the view is open.
 */
namespace Game.Modes.Fishing;

/// <summary>The fish book: its chapters, one for each pond, and the way to the sum of its bonuses.</summary>
public sealed class UIFishingIllustrationView : UIBaseView<UIFishingIllustrationComponents>
{
    private static FishingIllustrationProxy Book => FishingIllustrationProxy.GetInstance();

    protected override void OnLoadedFunction() =>
        Ui.Attributes.Clicked.Add(() => UIManager.GetInstance().Open<UIFishingIllustrationAttributeView>());

    protected override void OnOpenFunction()
    {
        MSG_FISHING_ILLUSTRATION_ADD_ITEM.Listen(OpenScope, _ => RefreshLocalizationFunction());
        // Items are looked at in the chapter view; this message brings the dots here up to date.
        MSG_FISHING_ILLUSTRATION_TOUCH_ITEM.Listen(OpenScope, _ => RefreshLocalizationFunction());
        BIEventHelper.SendEvent("FishEncyclopaedia",
            ("fishencyclopaedia_type", 1), ("fishencyclopaedia_have", Book.CreateStringsOfAllUnlockItems()));
    }

    protected override void RefreshLocalizationFunction() =>
        Ui.Groups.Show([.. DataCenter.FishingIllustrationsConfigData.IllustrationGroups.Values], (cell, group) =>
        {
            cell.Picture.Show(group.Icon);
            cell.Title.Key = group.NameKey;
            // Counts places on pages, not kinds: with pages of items 1, 2 and 2, 3 and only item 2
            // caught, the numbers are 2 and 4.
            cell.Found.Format("图鉴已解锁", group.ItemIDs.Count(Book.HasItem), group.ItemIDs.Count());
            cell.Dot.ActiveValue = group.HasRedPoint;
            cell.Root.Clicked.Set(() =>
                UIManager.GetInstance().Open<UIFishingIllustrationDetailView>(new UIFishingIllustrationDetailModel(group)));
        });
}
