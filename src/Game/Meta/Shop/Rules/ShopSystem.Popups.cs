namespace Game.Meta;

// The offers that open by themselves or from another feature's button.
public sealed partial class ShopSystem
{
    public const int PopupShelfID_Login = 100551;
    public const int PopupShelfID_Defeat = 100552;
    public const int PopupShelfID_ADFree = 100553;
    public const int PopupShelfID_ADFree_2 = 100568;
    public const int PopupShelfID_Level = 100704;
    public const int PopupShelfID_BlocWar = 100707;
    public const int PopupShelfID_Union = 100708;
    public const int PopupShelfID_Saizi = 1100005;

    public static readonly IReadOnlyList<int> PopupShelves =
    [
        PopupShelfID_Login, PopupShelfID_Defeat, PopupShelfID_ADFree, PopupShelfID_ADFree_2, PopupShelfID_Level, PopupShelfID_BlocWar,
        PopupShelfID_Union, PopupShelfID_Saizi,
    ];

    /// <summary>False, and nothing opens, when the shelf may not be shown now.</summary>
    public bool OpenShopShlefPopupView(int shopShelfID, Action? onClose = null, Action<int, bool>? onPurchasedDone = null) =>
        OpenShopShlefPopupView(new UIShopShelfPopupModel(shopShelfID) { OnCloseCB = onClose, OnPurchasedDone = onPurchasedDone });

    /// <summary>Shows those of the model's shelves that may be shown now.</summary>
    public bool OpenShopShlefPopupView(UIShopShelfPopupModel model)
    {
        model.shopShelfIDList.RemoveAll(shelfID => !CheckShopShelfCouldDisplayOrNot(shelfID));
        if (model.shopShelfIDList.Count == 0)
        {
            return false;
        }

        model.ignorePopupQueue |= model.shopShelfID is PopupShelfID_BlocWar or PopupShelfID_Union;
        if (model.shopShelfIDList.Contains(PopupShelfID_Login))
        {
            model.OnCloseCB ??= OnLoginPopupShelfClose;
        }

        UIManager.GetInstance().Open<UIShopShelfPopupView>(model);
        model.shopShelfIDList.ForEach(Store.SetPackagePopupTime);
        return true;
    }

    /// <summary>Opens shelves for a player who asked for them, or says that they are sold out.</summary>
    public void OfferShelf(UIShopShelfPopupModel model)
    {
        if (!OpenShopShlefPopupView(model))
        {
            UICommonTools.ShowTips("shop_sold_out");
        }
    }

    public void OpenPopupShelf_ADFree()
    {
        if (UIManagerExtension.MayInterrupt && !AdProxy.GetInstance().IsAdVip && OpenShopShlefPopupView(PopupShelfID_ADFree))
        {
            BIEventHelper.SendWindowShowEvent(BIEventEnum.eWindowShowID.ADFreePopupShlefID);
        }
    }

    public void OpenPopupShelf_ADFree_2()
    {
        if (!AdProxy.GetInstance().IsAdVip)
        {
            OpenShopShlefPopupView(PopupShelfID_ADFree_2);
        }
    }

    public void OpenLevelPackageShelf() => OpenShopShlefPopupView(PopupShelfID_Level);

    /// <summary>The idle rewards come after the login's offer.</summary>
    public void OnLoginPopupShelfClose()
    {
        if (OnHookSystem.GetInstance().ShowEntryIcon())
        {
            UIManager.GetInstance().Open<UIOnHookAwardView>();
        }
    }

    /// <summary>Opens the pop-up packages if any is due.</summary>
    public bool OpenPopupPackage_Login()
    {
        if (!SystemManagement.IsSystemOpen(SystemIds.ShopPackages) || UIPopUpPackageView.FindDue().Count == 0)
        {
            return false;
        }

        UIManager.GetInstance().Open<UIPopUpPackageView>(new UIModel { onlyInPopupQueue = true });
        return true;
    }

    [GameStep(GamePhase.StartUp, 52, 7)]
    private void OfferAtLogin()
    {
        if (UIManagerExtension.MayInterrupt)
        {
            OpenPopupPackage_Login();
        }
    }
}
