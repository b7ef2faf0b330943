namespace Game.Meta;

/// <summary>The shelves of a pop-up, and who wants to hear of it.</summary>
public sealed class UIShopShelfPopupModel(params List<int> shelfIDs) : UIModel
{
    public List<int> shopShelfIDList { get; } = shelfIDs;

    /// <summary>The shelf that gives the pop-up its title.</summary>
    public int shopShelfID => shopShelfIDList.FirstOrDefault();

    /// <summary>The present run of what the goods are for, if they are of no use after it.</summary>
    public Func<long>? GoodsRun { get; init; }

    public Action? OnCloseCB { get; set; }

    public Action<int, bool>? OnPurchasedDone { get; set; }

    public bool AutoCloseWhenPurchased { get; set; } = true;
}
