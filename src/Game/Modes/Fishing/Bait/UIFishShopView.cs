/*
 * Sells the packages of one shelf, showing those that belong to the pond on the pager's page.
 * Turning the page or a successful purchase fills the cards anew. Opening the shop and each
 * successful purchase are reported to analytics.
 */
namespace Game.Modes.Fishing;

/// <summary>The bait shop, pond by pond.</summary>
public sealed class UIFishShopView : UIBaseView<UIFishShopComponents>
{
    public const int ShelfID = 100571;

    protected override void OnLoadedFunction() => Ui.Pager.Turned.Add(ShowPond);

    protected override void OnOpenFunction()
    {
        Ui.Pager.StartAt(FishingHud.PondInMind);
        ShopSystem.GetInstance().CheckShlef(ShelfID);
        BIEventHelper.SendFishSop(BIEventEnum.eFishShopStep.EnterFishShop);
    }

    protected override void RefreshLocalizationFunction() => Ui.Pager.Refresh();

    /// <summary>
    /// Finds the pond through the goods: the first item of the possible drop is taken as a bait ID,
    /// and that bait's Ground is the pond. A package on this shelf must therefore have a bait as
    /// its first item.
    /// </summary>
    private static int PondOf(ShopPackage package) =>
        Rows<FishBaitTableData>.Get(DropSystem.GetInstance().GetPossibleDrop(package.goodsID).Items[0].ID).Ground;

    private void ShowPond()
    {
        // Only the marker depends on the lock; the cards are filled for a locked pond too.
        Ui.Locked.Active = !Ui.Pager.IsUnlocked;
        Ui.Cards.Show([.. Rows<ShopShelf>.Get(ShelfID).Packages.Where(package => PondOf(package) == Ui.Pager.Pond.ID)], (card, package) =>
        {
            card.Root.Init(ShelfID, package.id, OnPurchasedCallback);
            card.Root.Refresh();
        });
    }

    private void OnPurchasedCallback(int packageID, bool success)
    {
        if (success)
        {
            BIEventHelper.SendFishSop(BIEventEnum.eFishShopStep.BuySomething, packageID);
            ShowPond();
        }
    }
}
