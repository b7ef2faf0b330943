using static Game.Events.Fair.ActivityThemeRoleRisingStarSystem;
using static Game.Events.Fair.UIActivityThemeRoleMainModel;

namespace Game.Events.Fair;

/// <summary>
/// A theme's two heroes: the basic one grows on the theme's currencies, the special one is bought for the main game and grows there.
/// </summary>
public sealed class UIActivityThemeRoleMainView : UIBaseView<UIActivityThemeRoleMainComponents, UIActivityThemeRoleMainModel>
{
    public static bool HasRedpoint => HasNews(BasicRole) || HasNews(SpecialRole) || HasNews(StarTargets);

    protected override UIActivityThemeRoleMainModel DefaultModel => new();

    private static RTSActivityThemeItemData Run => ActivityThemeProxy.Run;

    private static SystemsManager_ActivityTheme Systems => SystemsManager_ActivityTheme.GetInstance();

    private int Sheet => Math.Max(BasicRole, Ui.Sheets.Selected);

    private int RoleID => Sheet == BasicRole ? Run.BasicRoleID : Run.SpecialRoleID;

    private RoleSystem Roles => Sheet == BasicRole ? Systems.roleSystem : SystemsManager.GetInstance().roleSystem;

    public override UIModel? CreateSample() => ThemeSamples.BeginRun();

    protected override void OnLoadedFunction()
    {
        Ui.Sheets.Changed.Add(_ => Refresh());
        Ui.Help.Clicked.Add(() => UIManager.GetInstance().Open<UIRoleHelperView>());
        Ui.Promote.Clicked.Add(() => UIManager.GetInstance().Open<UIRolePromoteView>(new UIRolePromoteModel(RoleID, Roles)));
        Ui.Equip.Clicked.Add(Equip);
        Ui.Intensify.Clicked.Add(Intensify);
        HeldPurchase.Attach(Ui.Intensify, _ => Feed());
    }

    protected override void OnOpenFunction()
    {
        var leadsSpecial = Systems.roleSystem.ProxyLogic.IsOwnThisRole(Run.SpecialRoleID) && (AreTargetsOpen || !Run.MagicOpen);
        Ui.Sheets.Select(Model.Display_Toggle_Index ?? (leadsSpecial ? SpecialRole : BasicRole));
        Ui.Tent.Show(ActivityThemeSystem.Current.Row.entranceBG);
        MSG_ROLE_PROMOTE_DONE.Listen(OpenScope, _ => OnGrown());
        MSG_ROLE_OBTAIN_ROLE.Listen(OpenScope, _ => OnGrown());
        MSG_ROLE_COMMON_LEVEL_UP.Listen(OpenScope, (_, _, _) => Ui.Stage.PlayLevelUp());
        OpenScope.EverySecond(ShowPrices);
    }

    protected override void RefreshLocalizationFunction() => Refresh();

    private static bool HasNews(int sheet) => sheet switch
    {
        BasicRole => Systems.roleSystem.GetRedpointValue_pure(Run.BasicRoleID),
        SpecialRole => RoleProxy.GetInstance().IsOwnThisRole(Run.SpecialRoleID)
            && SystemsManager.GetInstance().roleSystem.GetRedpointValue_pure(Run.SpecialRoleID),
        _ => GetRedpointValue(),
    };

    private void Refresh()
    {
        var (level, _) = Roles.GetRole_Level_Exp(RoleID);
        var isOwned = level > 0;
        Ui.TargetsTab.Active = AreTargetsOpen;
        Ui.Stage.Show(RoleID);
        Ui.Summary.Show(Roles, Roles.tableDatas.roleTableDatas[RoleID]);
        Ui.Experience.Active = Ui.Status.Active = isOwned;
        Ui.Experience.Show(Roles, RoleID);
        Ui.StatusText.Key = RoleID == Run.RoleData.CurrentRoleID ? "角色界面佩戴标识文字" : "角色界面未佩戴标识文字";
        Ui.Tips.Key = Sheet == StarTargets ? "养成目标系统提示1"
            : Run.MagicOpen && isOwned ? "秘灵版本怪兽说明"
            : Sheet == BasicRole ? "周期活动tips1" : "周期活动礼包tips1";

        Ui.TargetList.Active = Sheet == StarTargets;
        Ui.Growth.Active = !Ui.TargetList.Active;
        Ui.Targets.Show([.. Targets.OrderBy(GetBuffStatus)], ShowTarget);
        Ui.Details.PassInRoleSystem(Roles);
        Ui.Details.Refresh(RoleID, isOwned ? level : UIRoleMsgsPanelView.Preview);
        Ui.Actions.Active = isOwned;
        if (!isOwned)
        {
            Ui.Package.Init(-1, Rows<LimitedRolesPackageTableData>.Get(Run.SpecialRolePackageID).shopPackageID, OnPurchased);
        }

        Ui.Package.Active = !isOwned;
        Ui.Equip.Active = !Run.MagicOpen;
        Ui.Equip.Interactable = RoleID != Run.RoleData.CurrentRoleID;
        Ui.Intensify.Active = !Roles.IsAtLevelCap(RoleID);
        Ui.Promote.Active = Roles.IsReadyForPromotion(RoleID);
        ShowPrices();
    }

    private void ShowPrices()
    {
        UIHelper.SetCoinIcon(Ui.Crystal, Roles.CurrencyType_Intensify);
        Ui.Crystals.Text = $"{UIHelper.FormatBalance(Roles.CurrencyType_Intensify)}/{RoleSystem.ConsumeExpCrystal}";
        Ui.IntensifyDot.ActiveValue = CoinProxy.GetInstance().CanAfford(Roles.CurrencyType_Intensify, RoleSystem.ConsumeExpCrystal);
        Ui.Crystals.Color = UIHelper.PriceColor(Ui.IntensifyDot.ActiveValue);
        Ui.PromoteDot.ActiveValue = Roles.CanPromote(RoleID);
        Ui.BasicDot.ActiveValue = HasNews(BasicRole);
        Ui.SpecialDot.ActiveValue = HasNews(SpecialRole);
        Ui.TargetsDot.ActiveValue = HasNews(StarTargets);
    }

    private void ShowTarget(UIActivityThemeRoleMainComponents.Target row, ActivityThemeRoleRisingStarTableData target)
    {
        var (status, attributeID) = (GetBuffStatus(target), target.attributeParametersMark.affectedAttributeID);
        row.Root.Name = $"Target{target.id}";
        row.Icon.Show(AttributeMsgTableData.GetIconName(attributeID));
        row.Bonus.Text = $"{AttributeMsgTableData.GetName(attributeID)} {RoleTexts.SignedPercent(target.value)}";
        row.Goal.Format(target.descKey, target.conditionArgs1);
        row.Done.Active = status == eBuffStatus.Actived;
        row.Activate.Active = !row.Done.Active;
        row.Activate.Interactable = row.Dot.ActiveValue = status == eBuffStatus.EnableActive;
        row.Activate.Key = row.Activate.Interactable ? "fair_target_activate" : "fair_target_locked";
        row.Activate.Clicked.Set(() =>
        {
            Systems.activityThemeRoleRisingStarBuffSystem.ActiveBuff(target);
            Ui.Stage.PlayLevelUp();
            Refresh();
        });
    }

    private void OnPurchased(int packageID, bool success)
    {
        if (success)
        {
            OnGrown();
            MSG_ACTIVITY_THEME_ROLE_PACKAGE_PURCHASED_SUCCESS.Post();
            ThemeSpending.BookAs(BIEventEnum.eActivityThemeCommonEventType.BuyRolePackageSuccessed)(packageID, success);
        }
    }

    private void OnGrown()
    {
        Systems.MirrorSpecialRole();
        Refresh();
    }

    private void Equip()
    {
        Systems.roleSystem.EquipRole(RoleID);
        UIActivityThemeMainView.Switch(ThemeTab.None);
    }

    private void Intensify()
    {
        if (!Feed())
        {
            UICommonTools.ShowTips("角色界面经验石不足Tips文字");
            UILackView.Show(Roles.CurrencyType_Intensify);
        }
    }

    private bool Feed()
    {
        if (!Roles.FeedCrystal(RoleID))
        {
            return false;
        }

        Ui.Stage.PlayGrowth();
        OnGrown();
        return true;
    }
}
