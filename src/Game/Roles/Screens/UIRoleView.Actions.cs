/*
 * Lets the player obtain, equip, level and promote the hero held in _role, which the other half of
 * the class sets. WireActions attaches the handlers when the view loads; they read _role when
 * clicked, so a change of hero needs no rewiring. ShowActions decides which buttons appear for
 * that hero and runs on each RefreshContent. A tap and a long press on Intensify share
 * FeedCrystal, which redraws the view on success and explains a shortage on failure.
 */
namespace Game.Roles;

// The buttons that act on the chosen hero.
public sealed partial class UIRoleView
{
    private const float SecondsPerHeldCrystal = 0.05f;

    private LongPressListener _hold = null!;
    /// <summary>
    /// Steps of 0.05 seconds already dealt with in the current press; the first callback of a press
    /// sets it back to 0.
    /// </summary>
    private int _heldSteps;
    private int _loopSoundID;

    private static CoinProxy Wallet => CoinProxy.GetInstance();

    private static int VideoCrystals => (int)Rows<AdTableData>.Get(RoleSystem.AdID).EffectNum_1;

    private void WireActions()
    {
        Ui.Obtain.Clicked.Add(() => UIManagerExtension.InterfaceJumpFunction($"{_role.roleUnlockValue}", _role.roleUnlockValue1));
        Ui.Obtain.Refused.Add(() => UICommonTools.ShowCommonTips(Localization.Format("role_needs_pieces", _role.mergeRoleNeedPieceCount)));
        Ui.Buy.Buys(() => Roles.BuyRole(_role));
        Ui.Merge.Clicked.Add(() => Roles.MergeRole(_role.roleID));
        Ui.Equip.Clicked.Add(Equip);
        Ui.Equip.Refused.Add(() => UICommonTools.ShowTips("prop_in_use"));
        Ui.Lineup.Clicked.Add(() => UIManager.GetInstance().Open<UIChooseRoleView>());
        Ui.Promote.Clicked.Add(() => UIManager.GetInstance().Open<UIRolePromoteView>(new UIRolePromoteModel(_role.roleID, Roles)));
        Ui.Video.Clicked.Add(OfferVideo);
        Ui.Intensify.Clicked.Add(OnClickIntensifyButton);

        _loopSoundID = UIManager.GetInstance().GetLoopSoundID();
        _hold = Ui.Intensify.Add<LongPressListener>();
        _hold.OnLongPressCallback = OnLongPressConfirmBtn;
        _hold.OnLongPressOut = () => UIManager.GetInstance().StopLoopSound(_loopSoundID);
    }

    private void ShowActions(bool isOwned)
    {
        var roleID = _role.roleID;
        var hasTeam = SystemManagement.IsSystemOpen(SystemIds.TeamSlot2);
        // Equip and Lineup exclude each other: once the second team slot is open, an owned hero is
        // sent to fight through the lineup.
        Ui.Equip.Active = isOwned && !hasTeam;
        Ui.Equip.Interactable = roleID != Roles.ProxyLogic.CurrentRoleID;
        Ui.Lineup.Active = isOwned && hasTeam;
        Ui.Intensify.Active = isOwned && !Roles.IsAtLevelCap(roleID);
        Ui.Promote.Active = isOwned && Roles.IsReadyForPromotion(roleID);
        Ui.PromoteDot.Watch(() => Roles.CanPromote(roleID));
        ShowCrystals();

        Ui.Merge.Active = Ui.MergeDot.ActiveValue = Roles.CanMerge(roleID);
        // Order matters: Merge.Active is read back here, and Buy.Active is read back for Obtain.
        // An unowned hero thus gets one of three buttons: Merge if it can be merged, else Buy if
        // it unlocks for diamonds, else Obtain.
        var isWanted = !isOwned && !Ui.Merge.Active;
        Ui.Buy.Active = isWanted && _role.roleUnlockType == RoleUnlockType.Diamonds;
        Ui.Buy.Show(GameConstants.CURRENCY_TYPE_DIAMOND, _role.roleUnlockValue);
        Ui.Obtain.Active = isWanted && !Ui.Buy.Active;
        Ui.Obtain.Interactable =
            _role.roleUnlockType == RoleUnlockType.OtherFeature && UIManagerExtension.LeadsTo($"{_role.roleUnlockValue}");

        Ui.Video.Active = Ui.VideoMark.ActiveValue = !AdProxy.GetInstance().ReachUpperLimit_TodayPlayTimes(RoleSystem.AdID, out _);
        Ui.Video.Text = $"+{VideoCrystals}";
    }

    private void ShowCrystals()
    {
        var canPay = Wallet.CanAfford(Roles.CurrencyType_Intensify, RoleSystem.ConsumeExpCrystal);
        UIHelper.SetPrice(Ui.Crystals, Roles.CurrencyType_Intensify, RoleSystem.ConsumeExpCrystal);
        // Switches only the style, not Interactable, so a click without enough crystals can still
        // reach FeedCrystal and its shortage tips.
        Ui.Intensify.Show(canPay ? "ui-btn-confirm" : "ui-btn-disabled");
        Ui.IntensifyDot.ActiveValue = canPay;
    }

    private void Equip()
    {
        Roles.EquipRole(_role.roleID);
        UIManagerExtension.CloseAllViewsWithoutDefaultMainViews();
    }

    private void OnClickIntensifyButton()
    {
        if (FeedCrystal())
        {
            Ui.Stage.PlayGrowth();
        }
    }

    private void OnLongPressConfirmBtn(bool firstInvoke, float pressTime)
    {
        if (firstInvoke)
        {
            _heldSteps = 0;
            UIManager.GetInstance().PlayLoopSound(_loopSoundID, Ui.Intensify.Sound);
        }

        // Whole steps since the press began: 0.12 seconds give 2.
        var due = (int)(pressTime / SecondsPerHeldCrystal);
        if (_heldSteps >= due)
        {
            return;
        }

        // Jumps to due instead of adding one, so steps missed between callbacks are dropped: going
        // from step 1 to 0.22 seconds makes due 4 but feeds one crystal.
        _heldSteps = due;

        // What has just unlocked is news; the other crystals wait until it has been read.
        if (UIManager.GetInstance().PanelIsOpen<UIRoleUpgradeView>() || !FeedCrystal())
        {
            _hold.BreakLongPress();
        }
    }

    private bool FeedCrystal()
    {
        if (Roles.FeedCrystal(_role.roleID))
        {
            RefreshContent();
            return true;
        }

        UICommonTools.ShowTips("角色界面经验石不足Tips文字");
        UITipsHelper.DisplayTips(UITipsType.Shortage, Roles.CurrencyType_Intensify);
        return false;
    }

    private void OfferVideo() => MSG_VIDEO_OPEN_POPUP_VIEW.Post(new UIVideoPopupModel(RoleSystem.AdID, "角色界面经验石广告描述", OnVideoDone)
    {
        Title = "角色界面经验石广告标题",
        smallIcon = "icon-crystal",
        smallDesc = $"x{VideoCrystals}",
    });

    private void OnVideoDone(bool isRewarded, object? userData)
    {
        if (!isRewarded)
        {
            return;
        }

        // The reward is paid even if the view was closed meanwhile; only the redraw and the shop
        // popup need it open.
        Wallet.Gain(Roles.CurrencyType_Intensify, VideoCrystals, CurrencyObtainPass.角色);
        if (IsOpen)
        {
            RefreshContent();
            ShopSystem.GetInstance().OpenPopupShelf_ADFree();
        }
    }
}
