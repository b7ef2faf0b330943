namespace Game.Meta;

/// <summary>A market stall with one or more shelves, outside the shop.</summary>
public sealed class UIShopShelfPopupView : UIBaseView<UIShopShelfPopupComponents, UIShopShelfPopupModel>
{
    public override UIModel CreateSample()
    {
        SystemManagement.GetInstance().OpenSystemByGM();
        return new UIShopShelfPopupModel(ShopSystem.PopupShelfID_ADFree_2);
    }

    protected override void OnOpenFunction()
    {
        Ui.Shelves.OnOpen(Model.shopShelfIDList, OpenScope, OnPurchased);
        Ui.ClubNote.Active = Model.shopShelfID is ShopSystem.PopupShelfID_ADFree or ShopSystem.PopupShelfID_ADFree_2;
        Ui.List.Offset = Vector2.Zero;
        BIEventHelper.SendShlefPopupEvent(Model.shopShelfID);
    }

    protected override void RefreshLocalizationFunction()
    {
        Ui.Panel.Title.Key = Rows<ShopShelf>.Find(Model.shopShelfID)?.nameKey;
        Ui.Shelves.OnRefreshLocalization();
    }

    protected override void OnCloseFunction() => Model.OnCloseCB?.Invoke();

    private void OnPurchased(int packageID, bool success)
    {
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
