/*
 * Runs the shop screen, where one tab at a time is shown below a rotating poster. Loading wires
 * the toggles and red points once; each opening evaluates the packages, shows a poster, selects
 * the model's tab and starts the listeners. Taps, the poster's button and a shortage of diamonds
 * all lead to SetToggleOn_WhenOpenView, which stores the tab in _tab for ShowTab to draw.
 */
namespace Game.Meta;

/// <summary>The shop behind the dock's tab: a poster under the awning, the summon machines and four tabs of shelves.</summary>
public sealed class UIShopView : UIBaseView<UIShopComponents, UIShopModel>, IMainTabPage
{
    private const long PosterMilliseconds = 6000;

    private static readonly int[] Currencies =
        [GameConstants.CURRENCY_TYPE_GOLD, GameConstants.CURRENCY_TYPE_DIAMOND, GameConstants.CURRENCY_TYPE_TOY_HEART_GEM];

    private static readonly int[] BlueCurrencies =
        [GameConstants.CURRENCY_TYPE_GOLD, GameConstants.CURRENCY_TYPE_BLUE_DIAMOND, GameConstants.CURRENCY_TYPE_TOY_HEART_GEM];

    /// <summary>
    /// Holds what lives as long as the shown tab: ShowTab ends it at each switch, and OpenScope
    /// ends it with the view.
    /// </summary>
    private readonly Scope _tabScope = new();
    private int _tab;
    /// <summary>
    /// Counts the posters shown and is not reset on opening, so the rotation goes on where it
    /// stopped.
    /// </summary>
    private int _poster;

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

    public override void OnUIDrag(int value) => Ui.Summons.SetGuideUIPos(GameConstants.PROP_TYPE_PARTNER);

    public void SetToggleOn_WhenOpenView(int index, bool bottom)
    {
        // Set before the toggle is selected, so that a change raised by Select finds index equal
        // to _tab and OnTabTapped returns.
        _tab = index;
        Ui.Tabs.Select(index);
        ShowTab(bottom);
    }

    protected override void OnLoadedFunction()
    {
        Ui.Tabs.Changed.Add(OnTabTapped);
        Ui.SummonsPoint.Watch(SummonSystem.GetInstance().GetPoint);
        RedpointNode[] points = [Ui.PackagesPoint, Ui.DealsPoint, Ui.SpecialPoint, Ui.BluePoint];
        // The summon tab has its own watch above, so skipping it pairs the four points with tabs 1
        // to 4.
        foreach (var (point, tab) in points.Zip(ShopTab.All.Skip(1)))
        {
            point.Watch(tab.HasRedpoint);
        }

        Ui.Pages.Count = ShopTab.All.Count - 1;
        Ui.Look.Clicked.Add(() => SetToggleOn_WhenOpenView(ShopTab.Packages, bottom: false));
    }

    protected override void OnOpenFunction()
    {
        OpenScope.Add(_tabScope);
        ShopSystem.GetInstance().CheckAllPackages();

        // The poster takes its room first, so that no list moves once it has been scrolled to its place.
        ShowNextPoster();
        // An index from outside is forced into the list: 7 becomes 4, and -2 becomes 0.
        SetToggleOn_WhenOpenView(Math.Clamp(Model.Index_ToggleOn, 0, ShopTab.All.Count - 1), Model.bottom);
        Ui.Awning.SlideIn();
        OpenScope.Every(PosterMilliseconds, ShowNextPoster);
        MSG_SHOP_BOUGHT_GOODS.Listen(OpenScope, (_, _, _) => ShowNextPoster());
        MSG_CURRENY_NOT_NOTENOUTH.Listen(OpenScope, currency =>
        {
            // Lacking diamonds leads to the end of this tab, where the shelves that sell them
            // stand.
            if (currency == GameConstants.CURRENCY_TYPE_DIAMOND)
            {
                SetToggleOn_WhenOpenView(ShopTab.TimeLimited, bottom: true);
            }
        });
    }

    private void OnTabTapped(int index)
    {
        if (index == _tab)
        {
            return;
        }

        if (ShopTab.All[index].IsOpen)
        {
            SetToggleOn_WhenOpenView(index, bottom: false);
            return;
        }

        UICommonTools.ShowUnlockTips(ShopTab.All[index].SystemID);
        // The tap has already moved the toggle, so it is put back on the tab still shown.
        Ui.Tabs.Select(_tab);
    }

    private void ShowTab(bool bottom)
    {
        _tabScope.Dispose();
        TopBarModel.ShowTokenIDs = _tab == ShopTab.BlueDiamonds ? BlueCurrencies : Currencies;
        Ui.Summons.Active = _tab == ShopTab.Summons;
        if (Ui.Summons.Active)
        {
            Ui.Summons.OnOpen(_tabScope, Model.GuideClick_PropType);
            // Cleared after use, so that coming back to the summons does not bring the guide's
            // hand again.
            Model.GuideClick_PropType = -1;
        }

        foreach (var (index, page) in Ui.Pages.Index())
        {
            // Pages leave out the summons, so page 0 belongs to tab 1.
            page.Root.Active = index + 1 == _tab;
            if (page.Root.Active)
            {
                page.Root.Open(ShopTab.All[_tab], bottom);
            }
        }
    }

    private void ShowNextPoster()
    {
        var offers = ShopSystem.GetInstance().GetShopPackageInfo(ShopSystem.PackageShelfID);
        Ui.Poster.Active = offers.Count > 0 && ShopTab.All[ShopTab.Packages].IsOpen;
        if (Ui.Poster.Active)
        {
            // The list is read afresh and may shrink after a purchase, so the remainder keeps the
            // index in range: count 5 with 3 offers shows offer 2.
            Ui.Featured.Init(-1, offers[_poster++ % offers.Count].PackageID);
            Ui.Featured.PopIn(from: 0.96f);
        }
    }
}
