/*
 * Opens the shelves that its model lists and dresses the stall after the shelf if there is just
 * one. Neither backdrop nor close button works until the shelves report that they are open. A
 * purchase is passed to the model's callback and, unless the model says otherwise, closes the
 * view.
 */
namespace Game.Meta;

/// <summary>A market stall with one or more shelves and its host, outside the shop. It can be left once every card has come up.</summary>
public sealed class UIShopShelfPopupView : UIBaseView<UIShopShelfPopupComponents, UIShopShelfPopupModel>
{
    private const string UsualHost = "partner-zuzu";
    private const string UsualColour = "rare";

    /// <summary>
    /// Goods without a run of their own count as always on sale.
    /// </summary>
    protected override long CurrentRun => Model.GoodsRun?.Invoke() ?? EventRun.Always;

    public override UIModel CreateSample()
    {
        SystemManagement.GetInstance().OpenSystemByGM();
        return new UIShopShelfPopupModel(ShopSystem.PopupShelfID_ADFree_2);
    }

    protected override void OnOpenFunction()
    {
        // Several shelves at once share the usual host.
        var shelf = Model.shopShelfIDList.Count == 1 ? Rows<ShopShelf>.Find(Model.shopShelfID) : null;
        // A missing row or an empty Host or Colour also falls back to the usual look.
        Ui.Host.Figure = shelf is { Host.Length: > 0 } ? shelf.Host : UsualHost;
        Ui.Wall.Color = Theme.ColorOf(shelf is { Colour.Length: > 0 } ? shelf.Colour : UsualColour);
        // Locked before the shelves open, so that their onOpened has the last word even if it is
        // called at once.
        SetClosable(false);
        Ui.Shelves.OnOpen(Model.shopShelfIDList, OpenScope, OnPurchased, onOpened: () => SetClosable(true));
        Ui.ClubNote.Active = Model.shopShelfID is ShopSystem.PopupShelfID_ADFree or ShopSystem.PopupShelfID_ADFree_2;
        Ui.List.Offset = Vector2.Zero;
        BIEventHelper.SendShlefPopupEvent(Model.shopShelfID);
    }

    protected override void RefreshLocalizationFunction()
    {
        Ui.Panel.Title.Key = Rows<ShopShelf>.Find(Model.shopShelfID)?.nameKey;
        Ui.Shelves.OnRefreshLocalization();
    }

    protected override void OnOpenAnimationDoneFunction()
    {
        Ui.Confetti.Play();
        Ui.Shelves.OnOpenAnimationDone();
    }

    protected override void OnCloseFunction() => Model.OnCloseCB?.Invoke();

    private void SetClosable(bool isClosable) => ClosesOnBackdrop = Ui.Panel.CloseButton.Interactable = isClosable;

    private void OnPurchased(int packageID, bool success)
    {
        // Called before CloseSelf, so the buyer's callback comes ahead of OnCloseCB. The view
        // closes whether or not the purchase succeeded, but only a success is reported to
        // analytics.
        Model.OnPurchasedDone?.Invoke(packageID, success);
        if (Model.AutoCloseWhenPurchased)
        {
            CloseSelf();
        }

        if (success)
        {
            BIEventHelper.SendShlefPopupEvent(Rows<ShopPackage>.Get(packageID).paymentID);
        }
    }
}
