/*
 * Presents the special hero from the row of its package and sells it through an embedded shop
 * package. The hero's name and grade come from the main game's tables. When a purchase succeeds,
 * OnPurchased checks ownership and posts a message, on which the role screen chooses its page
 * again and can replace the offer with the hero's growth.
 */
namespace Game.Events.Fair;

/// <summary>Offers a theme's special hero to a player who does not have it yet.</summary>
public sealed class UIActivityThemeSpecialRolePackageView
    : UIBaseView<UIActivityThemeSpecialRolePackageComponents, UIActivityThemeSpecialRolePackageModel>
{
    private LimitedRolesPackageTableData Package => Model.TableData;

    public override UIModel CreateSample()
    {
        ThemeSamples.BeginRun();
        return new UIActivityThemeSpecialRolePackageModel(
            ActivityThemeProxy.CurrentStorageHelper.SpecialRolePackageID, "周期活动礼包tips1");
    }

    protected override void OnLoadedFunction() =>
        Ui.Info.Clicked.Add(() => UITipsHelper.DisplayTips(UITipsType.RoleTips, Package.roleID));

    protected override void RefreshLocalizationFunction()
    {
        var role = SystemsManager.GetInstance().roleSystem.tableDatas.roleTableDatas[Package.roleID];
        Ui.Backdrop.Show(Package.backgroundRes);
        Ui.Stand.Show(Package.roleID, Model.TipsKey);
        Ui.RoleName.Key = role.roleNameKey;
        Ui.Grade.Show(role.gradeLevel);
        // The preview constant stands where the growth page passes a level.
        Ui.Details.Refresh(Package.roleID, UIRoleMsgsPanelView.Preview);
        Ui.Package.Init(-1, Package.shopPackageID, OnPurchased);
    }

    private static void OnPurchased(int packageID, bool success)
    {
        if (success)
        {
            // Ownership is checked before the message goes out, because its listener decides by
            // ownership which page to show.
            ActivityThemeSystem.CheckIsOwnBasicRole_SpecialRole();
            MSG_ACTIVITY_THEME_ROLE_PACKAGE_PURCHASED_SUCCESS.Post();
            // BookAs returns a purchase callback, which is called at once with the arguments
            // received here.
            ThemeSpending.BookAs(BIEventEnum.eActivityThemeCommonEventType.BuyRolePackageSuccessed)(packageID, success);
        }
    }
}
