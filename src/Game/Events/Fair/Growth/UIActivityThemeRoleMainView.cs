/*
 * Switches one page area between three panels: a hero's growth, the package that sells the special
 * hero, and the star targets. ShowPage hides all three and then shows the one that fits the
 * selected sheet and, for the special hero, its ownership. It runs on opening, on a change of
 * sheet, after a package purchase and when a hero is obtained. RefreshTabs ends each of these and
 * also runs every second, so icons and dots follow changes made elsewhere.
 */
using static Game.Events.Fair.UIActivityThemeRoleMainModel;

namespace Game.Events.Fair;

/// <summary>
/// A theme's two heroes: the basic one grows on the theme's currencies, the special one is bought for the main game and grows there.
/// </summary>
public sealed class UIActivityThemeRoleMainView : UIBaseView<UIActivityThemeRoleMainComponents, UIActivityThemeRoleMainModel>
{
    private UIActivityThemeRoleView _role = null!;
    private UIActivityThemeSpecialRolePackageView _package = null!;
    private UIActivityThemeRoleRisingStarView _targets = null!;

    public static bool HasRedpoint => HasNews(BasicRole) || HasNews(SpecialRole) || HasNews(StarTargets);

    protected override UIActivityThemeRoleMainModel DefaultModel => new();

    private static RTSActivityThemeItemData Run => ActivityThemeProxy.CurrentStorageHelper;

    private static RoleSystem ThemeRoles => SystemsManager_ActivityTheme.GetInstance().roleSystem;

    private static RoleSystem MainRoles => SystemsManager.GetInstance().roleSystem;

    public override UIModel? CreateSample() => ThemeSamples.BeginRun();

    protected override void OnLoadedFunction()
    {
        _role = BuildPage<UIActivityThemeRoleView>(Ui.Page);
        _package = BuildPage<UIActivityThemeSpecialRolePackageView>(Ui.Page);
        _targets = BuildPage<UIActivityThemeRoleRisingStarView>(Ui.Page);
        Ui.Sheets.Changed.Add(_ => ShowPage());
    }

    protected override void OnOpenFunction()
    {
        // Runs before the ownership question below, so that whatever it updates already counts for
        // the choice of sheet.
        ActivityThemeSystem.CheckIsOwnBasicRole_SpecialRole();
        // Owning the special hero is not enough: with the star targets closed and MagicOpen set,
        // the screen still opens on the basic hero. With the targets open, MagicOpen makes no
        // difference.
        var leadsSpecial = ThemeRoles.ProxyLogic.IsOwnThisRole(Run.SpecialRoleID)
            && (ActivityThemeSystem.RoleRisingStarBuffIsOpen() || !Run.MagicOpen);
        Ui.Sheets.Select(Model.Display_Toggle_Index ?? (leadsSpecial ? SpecialRole : BasicRole));
        // Called outright, so the page appears even if Select raises no change because the sheet
        // was already selected.
        ShowPage();
        MSG_ACTIVITY_THEME_ROLE_PACKAGE_PURCHASED_SUCCESS.Listen(OpenScope, ShowPage);
        MSG_ROLE_OBTAIN_ROLE.Listen(OpenScope, _ =>
        {
            ActivityThemeSystem.CheckIsOwnBasicRole_SpecialRole();
            ShowPage();
        });
        OpenScope.EverySecond(RefreshTabs);
    }

    /// <summary>
    /// The basic hero's news comes from the theme's role system and the special hero's from the
    /// main game's, matching the system each page is given. Other indexes fall through to the star
    /// targets.
    /// </summary>
    private static bool HasNews(int sheet) => sheet switch
    {
        BasicRole => ThemeRoles.GetRedpointValue_pure(Run.BasicRoleID),
        SpecialRole => MainRoles.GetRedpointValue_pure(Run.SpecialRoleID),
        _ => ActivityThemeRoleRisingStarSystem.GetRedpointValue(),
    };

    private void ShowPage()
    {
        // The hero page serves both the basic and the special sheet, so everything is hidden
        // before one panel is shown with a new model.
        _role.HidePanel();
        _package.HidePanel();
        _targets.HidePanel();
        if (Ui.Sheets.Selected == StarTargets)
        {
            _targets.ShowPanel(new UIActivityThemeRoleRisingStarModel(Run.SpecialRoleID, MainRoles, "养成目标系统提示1"));
        }
        else if (Ui.Sheets.Selected != SpecialRole)
        {
            _role.ShowPanel(new UIActivityThemeRoleModel(Run.BasicRoleID, ThemeRoles, "周期活动tips1"));
        }
        else if (RoleProxy.GetInstance().IsOwnThisRole(Run.SpecialRoleID))
        {
            _role.ShowPanel(new UIActivityThemeRoleModel(Run.SpecialRoleID, MainRoles, "周期活动礼包tips1"));
        }
        else
        {
            _package.ShowPanel(new UIActivityThemeSpecialRolePackageModel(Run.SpecialRolePackageID, "周期活动礼包tips1"));
        }

        RefreshTabs();
    }

    private void RefreshTabs()
    {
        Ui.TargetsTab.Active = ActivityThemeSystem.RoleRisingStarBuffIsOpen();
        // A hero without a table row gets an empty icon name instead of failing on null.
        Ui.BasicIcon.Show(RoleTableDatas.GetInstance().GetRoleTableData(Run.BasicRoleID)?.smallIcon ?? "");
        Ui.SpecialIcon.Show(RoleTableDatas.GetInstance().GetRoleTableData(Run.SpecialRoleID)?.smallIcon ?? "");
        Ui.BasicDot.ActiveValue = HasNews(BasicRole);
        Ui.SpecialDot.ActiveValue = HasNews(SpecialRole);
        Ui.TargetsDot.ActiveValue = HasNews(StarTargets);
    }
}
