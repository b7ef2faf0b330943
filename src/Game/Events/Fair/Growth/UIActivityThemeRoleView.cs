/*
 * Drives the growth page of one hero against the role system in the model, so the same page serves
 * the basic hero in the theme and the special one in the main game. A click or a long press on the
 * intensify button runs Intensify, while promotion happens in another view and reports back by
 * message. Both end in OnGrown, which passes the hero to the theme's copying step and redraws the
 * page. RefreshPrice also runs every second, as the balance can change without any action here.
 */
namespace Game.Events.Fair;

/// <summary>One of a theme's heroes: its level, effects and skills, and the buttons that raise it and send it into the street.</summary>
public sealed class UIActivityThemeRoleView : UIBaseView<UIActivityThemeRoleComponents, UIActivityThemeRoleModel>
{
    /// <summary>
    /// Holding the button feeds a crystal step every 0.05 seconds, about 20 a second.
    /// </summary>
    private const float StepSeconds = 0.05f;

    private LongPressListener _held = null!;

    private RoleSystem Roles => Model.RoleSystem;

    private int RoleID => Model.RoleID;

    public override UIModel CreateSample()
    {
        ThemeSamples.BeginRun();
        return new UIActivityThemeRoleModel(
            ActivityThemeProxy.CurrentStorageHelper.BasicRoleID, SystemsManager_ActivityTheme.GetInstance().roleSystem, "周期活动tips1");
    }

    protected override void OnLoadedFunction()
    {
        Ui.Help.Clicked.Add(() => UIManager.GetInstance().Open<UIRoleHelperView>());
        Ui.Promote.Clicked.Add(() => UIManager.GetInstance().Open<UIRolePromoteView>(new UIRolePromoteModel(RoleID, Roles)));
        Ui.Equip.Clicked.Add(Equip);
        Ui.Intensify.Clicked.Add(Intensify);
        _held = LongPressListener.Repeat(Ui.Intensify, Intensify, StepSeconds, StepSeconds, loopsSound: true);
    }

    protected override void OnOpenFunction()
    {
        MSG_ROLE_PROMOTE_DONE.Listen(OpenScope, _ => OnGrown());
        MSG_ROLE_COMMON_LEVEL_UP.Listen(OpenScope, (_, _, _) => Ui.Stand.Stage.PlayLevelUp());
        OpenScope.EverySecond(RefreshPrice);
    }

    protected override void RefreshLocalizationFunction()
    {
        var hasSpirits = ActivityHolySystem.SystemOpen;
        Ui.Stand.Show(RoleID, hasSpirits ? "秘灵版本怪兽说明" : Model.TipsKey);
        Ui.Summary.Show(Roles, Roles.tableDatas.roleTableDatas[RoleID], leastLevel: 1);
        Ui.Experience.Show(Roles, RoleID);
        Ui.Details.PassInRoleSystem(Roles);
        // A hero at level 0 is shown with the details of level 1.
        Ui.Details.Refresh(RoleID, Math.Max(1, Roles.GetRole_Level_Exp(RoleID).Level));
        Ui.Help.Active = Ui.Equip.Active = !hasSpirits;
        // The hero the run is already using cannot be equipped again, so its button rests with a
        // reason.
        Ui.Equip.RestsFor(RoleID != ActivityThemeProxy.CurrentStorageHelper.RoleData.CurrentRoleID ? null : "prop_in_use");
        Ui.Intensify.Active = !Roles.IsAtLevelCap(RoleID);
        Ui.Promote.Active = Roles.IsReadyForPromotion(RoleID);
        RefreshPrice();
    }

    private void RefreshPrice()
    {
        var canPay = CoinProxy.GetInstance().CanAfford(Roles.CurrencyType_Intensify, RoleSystem.ConsumeExpCrystal);
        UIHelper.SetCoinIcon(Ui.Crystal, Roles.CurrencyType_Intensify);
        UIHelper.SetPrice(Ui.Crystals, Roles.CurrencyType_Intensify, RoleSystem.ConsumeExpCrystal);
        // Only the look of the button changes; a click without enough currency still reaches
        // Intensify, which explains the shortage.
        Ui.Intensify.Show(canPay ? "ui-btn-confirm" : "ui-btn-disabled");
        Ui.IntensifyDot.ActiveValue = canPay;
        Ui.PromoteDot.ActiveValue = Roles.CanPromote(RoleID);
    }

    private void OnGrown()
    {
        ActivityThemeSystem.DeepCopySpecialRoleRTSData(RoleID);
        RefreshLocalizationFunction();
    }

    private void Equip()
    {
        // The theme's own system is used even when the page shows the special hero with the main
        // game's, because the hero in use belongs to the run.
        SystemsManager_ActivityTheme.GetInstance().roleSystem.EquipRole(RoleID);
        UIActivityThemeMainView.Switch(ThemeTab.None);
    }

    private void Intensify()
    {
        if (Roles.FeedCrystal(RoleID))
        {
            Ui.Stand.Stage.PlayGrowth();
            OnGrown();
            return;
        }

        // The long press is broken off before the messages; otherwise each further step would fail
        // and show them again.
        _held.BreakLongPress();
        UICommonTools.ShowShortage(Roles.CurrencyType_Intensify);
        UILackView.Show(Roles.CurrencyType_Intensify);
    }
}
