/// <summary>The shop's rules. So far it has no shelf to offer.</summary>
public sealed class ShopSystem : SingletonObject<ShopSystem>
{
    public void OpenPopupShelf_ADFree()
    {
    }

    public bool HasShelf(int shelfID) => false;

    /// <summary>Opens a shelf as a pop-up; the action hears the payment id of each purchase.</summary>
    public void OpenShopShlefPopupView(int shelfID, Action<string> onPurchased)
    {
    }
}
