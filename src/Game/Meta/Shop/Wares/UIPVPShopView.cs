/*
 * Shows one ware list and refills it for whichever tab is picked. Opening the view and changing
 * the tab both end in ShowPage, which takes a tab index, finds the kind and coin in Pages, and
 * calls the factory that Shops holds for that kind.
 */
namespace Game.Meta;

/// <summary>The currency shops of the star base and the manor, one behind each tab.</summary>
public sealed class UIPVPShopView : UIBaseView<UIPVPShopComponents, UIPVPShopModel>
{
    private static readonly Dictionary<PVPActivityShopType, Func<PVPShop>> Shops =
        Handlers.Find<WareShopAttribute, PVPActivityShopType, Func<PVPShop>>(mark => mark.Kind);

    /// <summary>
    /// A tab's index is used directly as an index here, so the order must match that of the tabs.
    /// </summary>
    private static readonly (PVPActivityShopType Kind, int Coin)[] Pages =
    [
        (PVPActivityShopType.StarryBase, GameConstants.CURRENCY_TYPE_STARRY_BASE_GOLD),
        (PVPActivityShopType.Manor, GameConstants.CURRENCY_TYPE_MANOR_MONOPOLY_COIN),
    ];

    public override UIModel CreateSample() => new UIPVPShopModel(PVPActivityShopType.Manor);

    protected override void OnLoadedFunction() => Ui.Tabs.Changed.Add(ShowPage);

    protected override void OnOpenFunction()
    {
        // The model must name a kind listed in Pages; any other gives -1, which ShowPage cannot
        // index.
        var page = Array.FindIndex(Pages, page => page.Kind == Model.sourceType);
        Ui.Tabs.Select(page);
        ShowPage(page);
    }

    private void ShowPage(int index)
    {
        var (kind, coin) = Pages[index];
        TopBarModel.ShowTokenIDs = [GameConstants.CURRENCY_TYPE_BLUE_DIAMOND, coin];
        Ui.Wares.Show(Shops[kind]());
    }
}
