/*
 * Lists the packages that may stand on the model's shelf and marks the chosen one. A tap only
 * changes the model and redraws; the choice is announced when the view closes.
 */
namespace Game.Meta;

/// <summary>Lets the player choose whose package a shelf shows; closing it is the confirmation.</summary>
public sealed class UIShopSwitchGoodsPopupView : UIBaseView<UIShopSwitchGoodsPopupComponents, UIShopSwitchGoodsPopupModel>
{
    public override UIModel CreateSample() => new UIShopSwitchGoodsPopupModel(Rows<ShopLeadPack>.All[0].ShelfIDs[0], 0);

    protected override void RefreshLocalizationFunction()
    {
        // Worked out anew at each redraw, so a package that has gone off shelf disappears from the
        // choices.
        var candidates = Rows<ShopLeadPack>.All.Where(pack => pack.ShelfIDs.Contains(Model.CurrentSelectShelfID)
            && ShopSystem.GetInstance().CheckPackage(pack.PackageID) == OnOffShelfStatus.OnShelf);
        Ui.Choices.Show([.. candidates], (choice, pack) =>
        {
            var hero = TableDatas.GetRow("lead", pack.LeadID);
            var badge = pack.ShowsPieces ? hero.Text("ChipIcon") : "";
            choice.Hero.Show(new RewardLook("", hero.Text("LeadIconSmall"), hero.Int("GradeLevel"), Badge: badge)
            {
                IsEnough = pack.ShowsPieces && SystemsManager.GetInstance().roleSystem.PiecesOfUse(pack.LeadID) == 0,
            });
            choice.Hero.IsChosen = pack.PackageID == Model.CurrentSelectPackageID;
            choice.Hero.Clicked.Set(() =>
            {
                Model.CurrentSelectPackageID = pack.PackageID;
                // Redraws all choices, since the mark has to leave the former one too.
                RefreshLocalizationFunction();
            });
        });
    }

    /// <summary>
    /// Posted at every close, even if the player kept the package that was chosen at the start.
    /// </summary>
    protected override void OnCloseFunction() =>
        MSG_SHOP_SWITCH_GOODS_SELECT.Post(Model.CurrentSelectShelfID, Model.CurrentSelectPackageID);
}
