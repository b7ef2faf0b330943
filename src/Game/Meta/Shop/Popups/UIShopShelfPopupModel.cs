namespace Game.Meta;

/// <summary>The shelves of a pop-up, and who wants to hear of it.</summary>
public sealed class UIShopShelfPopupModel(params List<int> shelfIDs) : UIModel
{
    public List<int> shopShelfIDList { get; } = shelfIDs;

    /// <summary>The shelf that gives the pop-up its title.</summary>
    public int shopShelfID => shopShelfIDList.FirstOrDefault();

    public Action? OnCloseCB { get; set; }

    public Action<int, bool>? OnPurchasedDone { get; set; }

    public bool AutoCloseWhenPurchased { get; set; } = true;
}
