namespace Game.Meta;

/// <summary>The shop behind the dock's tab: a featured offer under the awning, the summon machines and four tabs of shelves.</summary>
public sealed class UIShopView : UIBaseView<UIShopComponents, UIShopModel>, IMainTabPage
{
    private const int FeaturedShelfID = 1400001;
    private const int WareShopSwitchConfig = 461;
    private const long FeatureMilliseconds = 6000;

    private readonly Scope _tabScope = new();
    private int _tab;
    private int _featured;

    protected override UIShopModel DefaultModel => new(-1, ShopTab.Summons, false);

    public UIModel? ModelFor(object? argument) => argument switch
    {
        int propType => new UIShopModel(propType, ShopTab.Summons, false),
        ValueTuple<int, int, bool>(var propType, var tab, var bottom) => new UIShopModel(propType, tab, bottom),
        _ => null,
    };

    public override UIModel CreateSample()
    {
        SystemManagement.GetInstance().OpenSystemByGM();
        return new UIShopModel(-1, ShopTab.TimeLimited, false);
    }

    public override void OnUIDrag(int value) => Ui.Summons.SetGuideUIPos(value);

    public void SetToggleOn_WhenOpenView(int index, bool bottom)
    {
        Ui.Tabs.Select(index);
        ShowTab(index);
        if (bottom)
        {
            _tabScope.After(0, () => Ui.List.Offset = Ui.List.MaxOffset);
        }
    }

    protected override void OnLoadedFunction()
    {
        Ui.Tabs.Changed.Add(OnTabTapped);
        Ui.SummonsPoint.Watch(SummonSystem.GetInstance().HasRedpoint);
        RedpointNode[] points = [Ui.PackagesPoint, Ui.DealsPoint, Ui.SpecialPoint, Ui.BluePoint];
        foreach (var (point, tab) in points.Zip(ShopTab.All.Skip(1)))
        {
            point.Watch(tab.HasRedpoint);
        }
    }

    protected override void OnOpenFunction()
    {
        OpenScope.Add(_tabScope);
        ShopSystem.GetInstance().CheckAllPackages();
        SetToggleOn_WhenOpenView(Math.Clamp(Model.Index_ToggleOn, 0, ShopTab.All.Count - 1), Model.bottom);
        Ui.Awning.SlideIn();
        FeatureNext();
        OpenScope.Every(FeatureMilliseconds, FeatureNext);
        MSG_SHOP_BOUGHT_GOODS.Listen(OpenScope, (_, _, _) => FeatureNext());
        MSG_SHOP_SHELF_CD_TIMER.Listen(OpenScope, ShowTimeLeft);
        MSG_CURRENY_NOT_NOTENOUTH.Listen(OpenScope, currency =>
        {
            if (currency == GameConstants.CURRENCY_TYPE_DIAMOND)
            {
                SetToggleOn_WhenOpenView(ShopTab.TimeLimited, bottom: true);
            }
        });
    }

    private void OnTabTapped(int index)
    {
        if (ShopTab.All[index].IsOpen || index == _tab)
        {
            ShowTab(index);
            return;
        }

        UICommonTools.ShowUnlockTips(ShopTab.All[index].SystemID);
        Ui.Tabs.Select(_tab);
    }

    private void ShowTab(int index)
    {
        _tab = index;
        _tabScope.Dispose();
        Ui.Summons.Active = index == ShopTab.Summons;
        Ui.List.Active = !Ui.Summons.Active;
        Ui.List.Offset = Vector2.Zero;
        if (Ui.Summons.Active)
        {
            Ui.Summons.OnOpen(_tabScope, Model.GuideClick_PropType);
            Model.GuideClick_PropType = -1;
        }

        Ui.Wares.Active = index == ShopTab.BlueDiamonds && BaseConfig.Text(WareShopSwitchConfig) == "0";
        if (Ui.Wares.Active)
        {
            Ui.Wares.Show(new PVPShop("", PVPActivityShopType.BlueDiamond, ShopProxy.GetInstance().GetBlueDiamdondShopData()));
        }

        Ui.Shelves.Show([.. ShopTab.All[index].ShelfIDs.Select(Rows<ShopShelf>.Find).OfType<ShopShelf>()], (section, shelf) =>
        {
            section.Area.Init(shelf.id);
            section.Root.Active = section.Area.Active;
            section.Title.Key = shelf.nameKey;
            section.TimeLeft.Text = "";
            section.Area.Cascade();
        });
    }

    private void ShowTimeLeft(int shelfID, int secondsLeft)
    {
        foreach (var section in Ui.Shelves.Where(section => section.Area.Shelf?.id == shelfID))
        {
            section.TimeLeft.Format("shop_new_goods_in", TimeHelper.GeneralTimeFormat_3Parts(secondsLeft));
        }
    }

    // The offer holds still while a purchase is being confirmed.
    private void FeatureNext()
    {
        var offers = ShopSystem.GetInstance().GetShopPackageInfo(FeaturedShelfID);
        if (offers.Count > 0 && !UIManager.GetInstance().PanelIsOpen<UITillView>())
        {
            Ui.Featured.Init(-1, offers[_featured++ % offers.Count].PackageID);
            Ui.Featured.PopIn(from: 0.96f);
        }

        Ui.Featured.Active = offers.Count > 0;
    }
}
