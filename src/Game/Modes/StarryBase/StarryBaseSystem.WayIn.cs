/*
 * Takes the player into the star map, announces a running season and lets the two lineups be
 * picked. Entry ends in Travel, directly or by way of the room search view, and the game changes
 * state only after a fresh answer about the room. The login step and the level step both read
 * PopUpPackageStamp, which Announce writes, so an announcement by one holds back the other.
 */
namespace Game.Modes.StarryBase;

/// <content>Outside the map: the announcements of a season, the lineup pickers and the way in.</content>
public sealed partial class StarryBaseSystem
{
    private const int PopUpModeConfig = 386;
    private const int OnceInASeason = 1;
    private const int OnceADay = 2;
    private const int OtherRooms = 8;

    public static void OpenAttackingRolesSelectView(Action? onDone = null) =>
        Choose(eChooseRoleTAG.StarryBase_Attacking_Roles, AttackingRoleQuantity, Saved.RoleIDs_attack, 0, onDone);

    public static void OpenDefensiveRolesSelectView(int starType, Action? onDone = null) =>
        Choose(eChooseRoleTAG.StarryBase_Defensive_Roles, DefensiveRoleQuantity, Saved.RoleIDs_protect, starType, onDone);

    /// <summary>The first time in a season the player sees how a room is found; after that the curtain falls straight away.</summary>
    public void OpenStarryBaseMainView()
    {
        if (Store.Data.AlreadyDisplayedRandomView)
        {
            Travel();
            return;
        }

        Views.Open<UIUniversalRandomView>(new UIUniversalRandomModel("PVP活动标题key01", "星战匹配tips")
        {
            RequestAction = answer =>
                StarryBaseNetWorkHelper.Request_refreshSeize(GameRequest.PatientLook, isFresh => answer(isFresh, roomData)),
            SetTextAction = RandomRoom_SetModelText,
            RequestCBAction = RandomRoom_RequestCB,
        });
    }

    [GameStep(GamePhase.StartUp, 52, 9)]
    private static void OpenPopup_Login()
    {
        // A negative stamp counts as not yet announced; a mode other than 1 or 2 gives no pop-up
        // at login.
        var isDue = BaseConfig.Int(PopUpModeConfig) switch
        {
            OnceInASeason => Store.Data.PopUpPackageStamp < 0,
            OnceADay => WrongClock.IsADayOld(Store.Data.PopUpPackageStamp),
            _ => false,
        };
        if (isDue && UIManagerExtension.MayInterrupt && SystemManagement.IsSystemOpen(SystemIds.StarryBase))
        {
            StarryBaseNetWorkHelper.Request_getseizestartdata(GameRequest.Poll, season =>
            {
                // An inactive season leaves the stamp alone, so the pop-up stays due for a later
                // login.
                if (season.IsActive)
                {
                    Announce(new UIModel { onlyInPopupQueue = true });
                }
            });
        }
    }

    [GameStep(GamePhase.LevelFrame, 50)]
    private static void Update_GameState_GAME_STATE_LEVEL()
    {
        // Announce makes the stamp a current time, so the first test fails on the next run and the
        // view is not opened again.
        if (Store.Data.PopUpPackageStamp < 0 && Store.IsFirstEnter() && Store.Season is { IsActive: true }
            && UIManagerExtension.MayInterrupt && SystemManagement.IsSystemOpen(SystemIds.StarryBase) && !Views.PanelIsOpen<UIBigMapView>())
        {
            Announce(null);
        }
    }

    private static void Announce(UIModel? model)
    {
        Store.Data.PopUpPackageStamp = TimeHelper.GetTimeStamp();
        Views.Open<UIStarryBasePopUpPackageView>(model);
    }

    /// <summary>
    /// Room 31 gets name 1, and the eight others are drawn from 2 to 29, so none equals the
    /// selected one.
    /// </summary>
    private static void RandomRoom_SetModelText(UIUniversalRandomModel model, int roomNum) =>
        (model.selectedKey, model.othersKeyList) = (GetRoomNameKey(roomNum), GetRandomRoomNameKey(OtherRooms, roomNum));

    private static void Choose(eChooseRoleTAG purpose, int places, KwdList<int> lineup, int starType, Action? onDone)
    {
        // The picker gets a copy, because the saved list is cleared before the chosen roles go in;
        // onDone then finds it complete.
        var choice = new UIStarryBaseChooseRoleModel(purpose, places, [.. lineup], (_, chosen) =>
        {
            lineup.Clear();
            chosen.ForEach(lineup.Add);
            onDone?.Invoke();
        });
        (choice.ShowBattlePositionQuality, choice.starType) = (AttackingRoleQuantity, starType);
        Views.Open<UIStarryBaseChooseRoleView>(choice);
    }

    private void RandomRoom_RequestCB(bool enableEnter, RoomData room)
    {
        if (!enableEnter)
        {
            UICommonTools.ShowTips("tips文字key26");
            return;
        }

        // Set only after a fresh answer, so a failed search is shown again next time.
        Store.Data.AlreadyDisplayedRandomView = true;
        Travel();
    }

    /// <summary>
    /// A failure must close the curtain here, or it would stay over the screen; on success Open
    /// closes it once the map's main view is up.
    /// </summary>
    private void Travel() => Views.Open<UICutSceneView>(new UICutSceneModel(() => StarryBaseNetWorkHelper.Request_refreshSeize(
        isFresh =>
        {
            if (!isFresh)
            {
                Views.Close<UICutSceneView>();
                UICommonTools.ShowTips("tips文字key26");
                return;
            }

            SettingProxy.GetInstance().StoreEnterSystemView(SystemIds.StarryBase);
            MSG_GAMESTATE_TRANS_2_STARRY_BASE.Post(new GameStarryBaseParameter(roomData, null));
        },
        () => Views.Close<UICutSceneView>())));
}
