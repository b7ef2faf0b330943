/*
 * Draws a chapter page by page, each with its item cards and its bonuses. A click on a caught item
 * goes through Look, which marks it as seen, opens its entry and draws the chapter again.
 */
namespace Game.Modes.Fishing;

/// <summary>A chapter of the fish book, with shadows for what has not been caught and the bonuses of each full page.</summary>
public sealed class UIFishingIllustrationDetailView
    : UIBaseView<UIFishingIllustrationDetailComponents, UIFishingIllustrationDetailModel>
{
    /// <summary>
    /// The chapter with the lowest ID; the index throws if the book has none.
    /// </summary>
    protected override UIFishingIllustrationDetailModel DefaultModel =>
        new(DataCenter.FishingIllustrationsConfigData.IllustrationGroups.Values[0]);

    private static FishingIllustrationProxy Book => FishingIllustrationProxy.GetInstance();

    protected override void RefreshLocalizationFunction()
    {
        Ui.Panel.TitleKey = Model.Group.NameKey;
        Ui.Pages.Show([.. Model.Group.Illustrations.Values], (sheet, page) =>
        {
            sheet.Title.Key = page.NameKey;
            sheet.Items.Show(page.ItemIDs, (cell, id) =>
            {
                cell.Card.Show(FishingItemTableData.Get(id));
                // The dot stands for caught but not yet looked at; an item still in shadow has
                // none.
                cell.Dot.ActiveValue = Book.HasItem(id) && !Book.HasTouched(id);
                cell.Card.Clicked.Set(() => Look(id));
            });
            sheet.Bonuses.Show(page.Attributes, (line, bonus) =>
            {
                line.Title.Key = bonus.NameKey;
                line.Value.Text = FishingIllustrationAttributeConfig.GetValue(bonus.IsPercent, bonus.Value);
                // Bonuses of an unfinished page are listed too, but in the other color and without
                // a tick, until each of its items is caught.
                line.Title.Color = line.Value.Color = Theme.ColorOf(page.IsUnlock ? "text-up" : "text-sub");
                line.Tick.Active = page.IsUnlock;
            });
        });
    }

    private void Look(int id)
    {
        if (!Book.HasItem(id))
        {
            return;
        }

        // Marked before the redraw, so that the dot is gone afterwards. This view does not listen
        // for the touch message and has to redraw itself.
        Book.AddTouched(id);
        UIManager.GetInstance().Open<UIFishingIllustrationDetailInfoView>(new UIFishingIllustrationDetailInfoModel(id));
        RefreshLocalizationFunction();
    }
}
