namespace Game.Meta;

/// <summary>What a tab of the shop shows. Its shelves are built once, so that what the player chose on them stays.</summary>
public sealed class ShopPage : ScrollView
{
    private const int WareShopSwitchConfig = 461;

    private ShopPageComponents Parts => field ??= ShopPageComponents.Bind(this);

    /// <param name="bottom">Shows the last shelves, which sell diamonds, in place of the first.</param>
    public void Open(ShopTab tab, bool bottom)
    {
        if (Parts.Shelves.Count == 0)
        {
            Build(tab);
        }

        foreach (var section in Parts.Shelves)
        {
            section.Area.Refresh();
            section.Area.Cascade();
        }

        Parts.WareShop.Active = tab == ShopTab.All[ShopTab.BlueDiamonds] && BaseConfig.Text(WareShopSwitchConfig) == "0";
        if (Parts.WareShop.Active)
        {
            Parts.Wares.Show(new PVPShop("", PVPActivityShopType.BlueDiamond, ShopProxy.GetInstance().GetBlueDiamdondShopData()));
        }

        // The list knows its length once it has been laid out. Wares below the shelves would push the diamonds out of sight.
        Offset = Vector2.Zero;
        if (bottom && !Parts.WareShop.Active)
        {
            Scope.After(0, () => Offset = MaxOffset);
        }
    }

    private void Build(ShopTab tab)
    {
        Parts.Title.Key = tab.TitleKey;
        Parts.Shelves.Show([.. tab.ShelfIDs.Select(Rows<ShopShelf>.Find).OfType<ShopShelf>()], (section, shelf) =>
        {
            section.Heading.Active = shelf.id is ShopSystem.DailyShelfID or ShopSystem.WeeklyShelfID;
            section.Title.Key = shelf.nameKey;
            section.Area.Refreshed.Add(() => section.Root.Active = section.Area.Active);
            section.Area.Init(shelf.id);
        });
        MSG_SHOP_SHELF_CD_TIMER.Listen(Scope, ShowTimeLeft);
    }

    private void ShowTimeLeft(int shelfID, int secondsLeft)
    {
        foreach (var section in Parts.Shelves)
        {
            if (section.Area.Shelf?.id == shelfID)
            {
                section.TimeLeft.Format("shop_new_goods_in", TimeHelper.GeneralTimeFormat_3Parts(secondsLeft));
            }
        }
    }
}
