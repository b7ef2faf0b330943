/*
 * Shows the current hero on page 0 and opens the other pages as views of their own on top of it.
 * The page numbers are positions in RoleFeatures.Pages, and _page holds the one now shown. Opening
 * starts on the hero's page and moves to the page asked for once the opening animation is done.
 * Refresh redraws everything from the current hero, and runs again when a system opens or any view
 * closes. ShowPage and ClosePage are the places that change _page.
 */
namespace Game.Roles;

/// <summary>The dock's first tab: the current hero with gear, bonuses and skills, and the pages of further growth.</summary>
public sealed class UIRoleInfoView : UIBaseView<UIRoleInfoComponents, UIRoleInfoModel>, IMainTabPage
{
    private const int HeroPage = 0;

    private int _page;

    protected override UIRoleInfoModel DefaultModel => new(HeroPage);

    /// <summary>
    /// A number outside the list gives null and so counts as not open, which leaves the hero's page
    /// standing.
    /// </summary>
    private bool IsAskedPageOpen => Features.Pages.ElementAtOrDefault(Model.Index_ToggleOn) is { IsOpen: true };

    private static RoleFeatures Features => RoleFeatures.GetInstance();

    private static RoleSystem Roles => SystemsManager.GetInstance().roleSystem;

    private static int RoleID => Roles.ProxyLogic.CurrentRoleID;

    /// <summary>
    /// A tab switch may carry a page number; any other argument, null included, gives no model.
    /// </summary>
    public UIModel? ModelFor(object? argument) => argument is int page ? new UIRoleInfoModel(page) : null;

    public override UIModel CreateSample()
    {
        RoleSamples.GrowHeroes();
        return DefaultModel;
    }

    protected override void OnLoadedFunction()
    {
        Ui.SwitchRole.Clicked.Add(() => Leave(Features.Roster));
        Ui.Collection.Clicked.Add(() => Leave(Features.Collection));
        Ui.Holy.Clicked.Add(() => Leave(Features.Holy));
        Ui.Attributes.Clicked.Add(UIPlayerAttributeMsgView.Show);
    }

    protected override void OnOpenFunction()
    {
        MSG_SYSTEM_OPEN.Listen(OpenScope, (_, _) => Refresh());
        MSG_TUTORIAL_UI_SUBOPEN.Listen(OpenScope, () => ShowPage(HeroPage));
        // A closed view may have changed the leader, the gear or the growth, so the screen is
        // drawn again.
        UIManager.GetInstance().OnViewClose.Add(OpenScope, _ => Refresh());
        ShowPage(HeroPage);

        // On the way to another page the hero's own must not flash by.
        Ui.HeroPage.Active = Model.Index_ToggleOn == HeroPage || !IsAskedPageOpen;
        Ui.Sheet.SlideIn();
        Ui.Gear.Parent.Cascade();
    }

    protected override void OnOpenAnimationDoneFunction()
    {
        if (IsAskedPageOpen)
        {
            ShowPage(Model.Index_ToggleOn);
        }
    }

    protected override void RefreshLocalizationFunction() => Refresh();

    protected override void OnCloseFunction() => ClosePage();

    private static void Leave(RoleFeature feature)
    {
        feature.Open(RoleID);
        MSG_UI_SWITCH_MIAN_ALL_TOOGLE_OFF.Post();
    }

    private void Refresh()
    {
        // Relies on the leader being in the catalogue, which RoleSystem checks for the main level
        // at start.
        var role = Roles.tableDatas.roleTableDatas[RoleID];
        Ui.Stage.Show(RoleID);
        Ui.Summary.Show(Roles, role);
        Ui.Details.Refresh(RoleID, Roles.GetRole_Level_Exp(RoleID).Level);
        Ui.SwitchRole.Show(Features.Roster);
        Ui.Collection.Show(Features.Collection);
        Ui.Holy.Show(Features.Holy);
        Ui.Gear.Show(Features.Gear, (slot, gear) =>
        {
            slot.Root.Name = $"Gear{gear.SystemId}";
            slot.Root.Show(gear, RoleID);
        });
        Ui.Tabs.Show([.. Features.Pages.Index()], (tab, page) => ShowTab(tab, page.Index, page.Item));
        // Comes after Tabs.Show, which fills the tabs that the marker picks from.
        Ui.Marker.Chosen = Ui.Tabs[_page].Root;
    }

    private void ShowTab(UIRoleInfoComponents.Tab tab, int index, RoleFeature page)
    {
        // The hero's own page can be reached even while its system is locked, so there is always a
        // page to return to.
        var isOpen = index == HeroPage || page.IsOpen;
        tab.Root.Name = $"Page{index}";
        tab.Root.Show(index == _page ? "ui-btn-primary" : "ui-btn-secondary");
        tab.Root.Interactable = isOpen;
        tab.Root.Clicked.Set(() => ShowPage(index));
        tab.Root.Refused.Set(() => UICommonTools.ShowUnlockTips(page.SystemId));
        tab.Padlock.Active = !isOpen;
        tab.Title.Key = page.NameKey;
        tab.Dot.Watch(page.GetPoint);
    }

    private void ShowPage(int index)
    {
        // Choosing the page already shown does not close it first.
        if (index != _page)
        {
            ClosePage();
        }

        _page = index;
        Ui.HeroPage.Active = index == HeroPage;
        if (index != HeroPage)
        {
            Features.Pages[index].Open(RoleID);
        }

        Refresh();
    }

    private void ClosePage()
    {
        // The name is read before _page is reset, or the hero's entry would be closed instead.
        var viewName = Features.Pages[_page].ViewName;
        // Reset before the view closes, because closing calls Refresh through OnViewClose, and
        // that has to mark the hero's tab.
        _page = HeroPage;
        UIManager.GetInstance().Close(viewName);
    }
}
