namespace Game.Modes.Fishing;

/// <summary>The fish book: a page for each pond, with shadows for what has not been caught yet.</summary>
public sealed class UIFishingIllustrationView : UIBaseView<UIFishingIllustrationComponents>
{
    private static List<FishingIllustrationConfig> Pages => [.. DataCenter.FishingIllustrationsConfigData.Illustrations];

    private static FishingIllustrationProxy Book => FishingIllustrationProxy.GetInstance();

    protected override void OnOpenFunction()
    {
        MSG_FISHING_ILLUSTRATION_ADD_ITEM.Listen(OpenScope, _ => RefreshLocalizationFunction());
        MSG_FISHING_ILLUSTRATION_TOUCH_ITEM.Listen(OpenScope, _ => RefreshLocalizationFunction());
        BIEventHelper.SendEvent("FishEncyclopaedia",
            ("fishencyclopaedia_type", 1), ("fishencyclopaedia_have", Book.Data.Data.Keys().Select(id => $"{id}").ToList()));
    }

    protected override void RefreshLocalizationFunction() => Ui.Pages.Show(Pages, (sheet, page) =>
    {
        sheet.Title.Key = page.NameKey;
        sheet.Found.Format("fish_book_count", page.ItemIDs.Count(Book.HasItem), page.ItemIDs.Length);
        sheet.Bonus.Format(page.IsUnlock ? "fish_book_earned" : "fish_book_bonus", string.Join(", ", page.Attributes.AsEnumerable()));
        sheet.Bonus.Color = Theme.ColorOf(page.IsUnlock ? "text-up" : "text-sub");
        sheet.Items.Show(page.ItemIDs, (cell, id) =>
        {
            cell.Picture.Show(FishingItemTableData.Get(id).UIIcon);
            cell.Picture.Color = Book.HasItem(id) ? Color.White : Color.Black.WithAlpha(0.4f);
            cell.Root.Show($"ui-item-{ItemCard.QualityName(FishingItemTableData.Get(id).Quality)}");
            cell.Root.Interactable = Book.HasItem(id);
            cell.Dot.ActiveValue = Book.IsUnseen(id);
            cell.Root.Clicked.Set(() =>
                UIManager.GetInstance().Open<UIFishingIllustrationDetailInfoView>(new UIFishingIllustrationDetailInfoModel(id)));
        });
    });
}
