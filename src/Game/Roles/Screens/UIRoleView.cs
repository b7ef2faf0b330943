/*
 * Shows one chosen hero in full together with the roster, and redraws when that hero or its
 * progress changes. _role is the shared state: OnOpenFunction takes it from the model, Choose
 * swaps it for a tapped card, and both then call RefreshContent. That method derives ownership
 * from the level and hands it to the parts of the view and to ShowActions. Messages about
 * promotions, new heroes and pieces lead to the same redraw, while a level-up message only plays
 * animations.
 */
namespace Game.Roles;

/// <summary>Every hero's card below the chosen one on a podium; here heroes are obtained, levelled, promoted and sent to fight.</summary>
public sealed partial class UIRoleView : UIBaseView<UIRoleComponents, UIRoleModel>
{
    private const string TipsSeenKey = "tipsredpoint";
    private const float TipsGap = 72;

    private RoleTableData _role = null!;

    public int CurrentSelectRoleID => _role.roleID;

    protected override UIRoleModel DefaultModel => new(RoleProxy.GetInstance().CurrentRoleID, OpenSource.RoleInfo);

    private static RoleSystem Roles => SystemsManager.GetInstance().roleSystem;

    public override UIModel CreateSample() => new UIRoleModel(RoleSamples.GrowHeroes(), OpenSource.Collection);

    // Only the player's own way out leads back to the hero page; a jump that closes everything has another goal.
    public override void Dismiss()
    {
        CloseSelf();
        if (Model.OpenSource == OpenSource.RoleInfo)
        {
            MSG_UI_SWITCH_MAIN_TOGGLE.Post((int)MainTab.Role, 0);
        }
    }

    protected override void OnLoadedFunction()
    {
        Ui.Roster.HasNews = Roles.GetRedpointValue_pure;
        Ui.Roster.Cards.CardTapped.Add(card => Choose(card.RoleID));
        Ui.Help.Clicked.Add(() => UIManager.GetInstance().Open<UIRoleHelperView>());
        Ui.ShowTips.Clicked.Add(ShowTips);
        Ui.Tips.Clicked.Add(() => Ui.Tips.Active = false);
        Ui.StarGifts.Clicked.Add(() => UIRoleRisingStarPackageView.Show(CurrentSelectRoleID));
        // IsOpen is tested first because _role is null until the first open, and
        // CurrentSelectRoleID would throw on it.
        Ui.StarGiftDot.Watch(() => IsOpen && Roles.GetRedpointNode_RisingStar(CurrentSelectRoleID));
        WireActions();
    }

    protected override void OnOpenFunction()
    {
        // Must come before RefreshContent and the listeners below, which work on _role.
        _role = Model.FirstChoice;
        MSG_UI_SWITCH_MIAN_ALL_TOOGLE_OFF.Post();
        MSG_ROLE_PROMOTE_DONE.Listen(OpenScope, _ => RefreshContent());
        MSG_ROLE_OBTAIN_ROLE.Listen(OpenScope, _ => RefreshContent());
        MSG_ROLE_ADD_PIECE.Listen(OpenScope, (_, _) => RefreshContent());
        MSG_ROLE_COMMON_LEVEL_UP.Listen(OpenScope, (_, _, _) => CelebrateLevel());
        MSG_COIN_CHANGED.Listen(OpenScope, (_, _, _, _, _) => ShowCrystals());
        UIManager.GetInstance().OnViewClose.Add(OpenScope, OnOtherViewClose);

        Ui.Tips.Active = false;
        // The dot stays lit on each open until ShowTips has stored 1 under this key.
        Ui.TipsDot.ActiveValue = Preferences.GetInt(TipsSeenKey) != 1;
        RefreshContent();
        Ui.Roster.Cards.PlayEntrance();
        Ui.Sheet.SlideIn();
        Ui.Stage.PopIn();
    }

    protected override void RefreshLocalizationFunction() => RefreshContent();

    private void OnOtherViewClose(string viewName)
    {
        // The closing of other views is ignored here; promotions, new heroes and pieces arrive
        // through their own messages.
        if (viewName == RoleFeatures.GetInstance().Toy.ViewName)
        {
            RefreshContent();
        }
    }

    private void Choose(int roleID)
    {
        _role = Roles.tableDatas.roleTableDatas[roleID];
        RefreshContent();
    }

    private void RefreshContent()
    {
        var (level, _) = Roles.GetRole_Level_Exp(_role.roleID);
        // Relies on the level being 0 for a hero that is not owned.
        var isOwned = level > 0;
        Ui.Stage.Show(_role.roleID, isOwned);
        Ui.Summary.Show(Roles, _role);
        Ui.Details.Refresh(_role.roleID, level);
        Ui.Roster.Show(_role);
        Ui.Toy.Show(RoleFeatures.GetInstance().Toy, _role.roleID, isOwned);
        Ui.Status.Active = Ui.Experience.Active = isOwned;
        UIHelper.SetText(Ui.NotOwned, isOwned ? "" : RoleTexts.Arrival(_role.roleID));
        Ui.StatusText.Key = _role.roleID == Roles.ProxyLogic.CurrentRoleID ? "角色界面佩戴标识文字" : "角色界面未佩戴标识文字";
        Ui.Experience.Show(Roles, _role.roleID);
        ShowActions(isOwned);
        // The trigger is posted again on each refresh for as long as the promotion is possible, so
        // its listeners must bear repeats.
        if (Roles.CanPromote(_role.roleID))
        {
            // The lesson in it has waited for the price, which may have come long after the level.
            MSG_TUTORIAL_TRIGGER.Post(Tutorial.Trigger.ROLE_LEVEL, _role.roleID, level);
        }
    }

    /// <summary>
    /// Plays the animations only; the new numbers are drawn by RefreshContent, which FeedCrystal
    /// calls after feeding.
    /// </summary>
    private void CelebrateLevel()
    {
        Ui.Stage.PlayLevelUp();
        Ui.Summary.BumpLevel();
    }

    private void ShowTips()
    {
        Preferences.SetInt(TipsSeenKey, 1);
        Ui.TipsDot.ActiveValue = false;
        Ui.Tips.Active = true;
        Ui.TipsBubble.PointAt(Ui.ShowTips.Position, TipsGap);
    }
}
