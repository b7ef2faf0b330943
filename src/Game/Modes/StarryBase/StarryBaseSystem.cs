namespace Game.Modes.StarryBase;

/// <summary>A visit to the star map: the way in, the room, which is asked for again and again, and the end of an occupation.</summary>
public sealed class StarryBaseSystem : SingletonObject<StarryBaseSystem>, IModeScene, IChangeUser
{
    public const int AttackingRoleQuantity = 4;
    public const int DefensiveRoleQuantity = 9;
    public const int SearchListCount = 6;

    private const int MaxStealTimesConfig = 372;
    private const int ShieldEffectiveTimeConfig = 373;
    private const int ObtainProfitMinTimeConfig = 374;
    private const int RoomPlayerCountConfig = 379;
    private const int RoomNameTotalCount = 30;
    private const int PollMilliseconds = 5000;

    private readonly Scope _visit = new();
    private bool _isVisiting;
    private long _settledOccupation;

    public static int MaxStealTimes => BaseConfig.Int(MaxStealTimesConfig);

    public static int ShieldEffectiveTime => BaseConfig.Int(ShieldEffectiveTimeConfig);

    public static int ObtainProfitMinTime => BaseConfig.Int(ObtainProfitMinTimeConfig);

    public static int RoomPlayerCount_Max => BaseConfig.Int(RoomPlayerCountConfig);

    public RoomData roomData { get; private set; } = NoRoom;

    public Signal RoomChanged { get; } = new();

    /// <summary>The player's entry; a blank one before the first room.</summary>
    public StarryBasePlayerInfoModel Own => roomData.Find(User.UserID) ?? new StarryBasePlayerInfoModel();

    private static RoomData NoRoom => new() { Result = eStarryBaseResultType.No_Room };

    private static UIManager Views => UIManager.GetInstance();

    private static RTSStarryBaseData Saved => StarryBaseProxy.GetInstance().Data;

    public static string GetRoomNameKey(int roomNumber) => $"星战服务器名字_{((roomNumber + RoomNameTotalCount - 1) % RoomNameTotalCount) + 1}";

    public static void OpenAttackingRolesSelectView(Action? onSaved = null) =>
        Choose(eChooseRoleTAG.StarryBase_Attacking_Roles, AttackingRoleQuantity, Saved.PlayerData.RoleIDs_attack, 0, onSaved);

    /// <summary>The callback runs once the server has the new defence.</summary>
    public static void OpenDefensiveRolesSelectView(int starType, Action? onSaved = null) => Choose(
        eChooseRoleTAG.StarryBase_Defensive_Roles, DefensiveRoleQuantity, Saved.PlayerData.RoleIDs_protect, starType,
        () => Refresh(onSaved));

    /// <summary>Goes on only with a fresh room; otherwise the player is told why not.</summary>
    public static void Refresh(Action? onFresh, Action? onFailure = null)
    {
        StarryBaseNetWorkHelper.Request_refreshSeize(GameRequest.Plain, OnReply, onFailure);

        void OnReply(eStarryBaseResultType result)
        {
            if (result == eStarryBaseResultType.Success)
            {
                onFresh?.Invoke();
                return;
            }

            UICommonTools.ShowTips("tips文字key26");
            onFailure?.Invoke();
        }
    }

    public string GetRoomMsgString() => roomData.RoomNum <= 0 ? "" : string.Format(
        "{0}-{1} ({2}/{3})",
        Localization.Format(GetRoomNameKey(roomData.RoomNum)),
        RomanNumeralsConverter.ArabicToRoman((roomData.RoomNum / RoomNameTotalCount) + 1),
        roomData.Everybody().Count(),
        RoomPlayerCount_Max);

    /// <summary>In pairs of common and special stars: those to steal from, those to seize, the free ones.</summary>
    public List<int> SearchResult(int list) => [.. Rows<StarryStar>.All
        .Where(star => star.Kind.IsCommon == (list % 2 == 0) && (list / 2, roomData.HolderOf(star.ID)) switch
        {
            (0, { } holder) => holder != Own && holder.GetStolenTimes() < MaxStealTimes,
            (1, { } holder) => holder != Own && !holder.IsProtect,
            (2, null) => true,
            _ => false,
        })
        .Select(star => star.ID)];

    public void OpenStarryBaseMainView()
    {
        Saved.FirstEnter = true;
        BIEventHelper.SendStarryEvent_Enter();
        if (Saved.AlreadyDisplayedRandomView)
        {
            Travel();
            return;
        }

        Views.Open<UIUniversalRandomView>(new UIUniversalRandomModel(
            "PVP活动标题key01",
            "星战匹配tips",
            [.. Enumerable.Range(1, RoomNameTotalCount).Select(GetRoomNameKey)],
            answer => Refresh(() => answer(GetRoomNameKey(roomData.RoomNum)), () => answer(null)),
            Travel));
    }

    public void UpdateRoomData(RoomData room)
    {
        roomData = room;
        if (room.Find(User.UserID) is { } own)
        {
            StarryBaseProxy.GetInstance().TakeEntry(room, own);
        }

        RoomChanged.Raise();
        CheckPlayerStarStatus();
    }

    public void Open(object? parameter)
    {
        _isVisiting = true;
        UIManagerExtension.LeaveMainScreen();
        Views.Open<UIStarryBaseMainView>();
        Views.Close<UICutSceneView>();
        SoundManager.GetInstance().PlayMusic("home");
        MSG_STARRY_BASE_SEIZE_CLOSE.Listen(_visit, () =>
        {
            MSG_GAMESTATE_TRANS_2_LEVEL.Post();
            UICommonTools.ShowTips("tips文字key26");
        });
        _visit.Every(
            PollMilliseconds, () => StarryBaseNetWorkHelper.Request_refreshSeize(GameRequest.Poll, _ => { }, onFailure: null));
        CheckPlayerStarStatus();
        if (parameter is GameStarryBaseParameter { args: UIStarryBaseStarStealOrSeizeSuccessModel outcome })
        {
            Views.Open<UIStarryBaseStarStealOrSeizeResultView>(outcome);
        }
    }

    public void Update()
    {
    }

    public void Close()
    {
        _isVisiting = false;
        _visit.Dispose();
    }

    public void ChangeUser() => (roomData, _settledOccupation) = (NoRoom, 0);

    private static void Choose(eChooseRoleTAG purpose, int places, KwdList<int> lineup, int starType, Action? onSaved)
    {
        var choice = new UIStarryBaseChooseRoleModel(purpose, places, [.. lineup], (_, chosen) =>
        {
            lineup.Clear();
            chosen.ForEach(lineup.Add);
            onSaved?.Invoke();
        });
        (choice.ShowBattlePositionQuality, choice.starType) = (AttackingRoleQuantity, starType);
        Views.Open<UIStarryBaseChooseRoleView>(choice);
    }

    [GameStep(GamePhase.Start, 33)]
    private void Register() => GameControl.State<GameStarryBase>().Scene = this;

    private void Travel()
    {
        Saved.AlreadyDisplayedRandomView = true;
        Views.Open<UICutSceneView>(new UICutSceneModel(() => Refresh(Arrive, () => Views.Close<UICutSceneView>())));

        void Arrive()
        {
            SettingProxy.GetInstance().StoreEnterSystemView(SystemIds.StarryBase);
            MSG_GAMESTATE_TRANS_2_STARRY_BASE.Post(new GameStarryBaseParameter(roomData, null));
        }
    }

    private void CheckPlayerStarStatus()
    {
        var own = Own;
        var isLost = own.FindEviction() != null;
        if (!_isVisiting || !(isLost || own.IsComplete))
        {
            return;
        }

        if (_settledOccupation != own.HoldStartTime)
        {
            _settledOccupation = own.HoldStartTime;
            Views.Close<UIStarryBaseStarView>();
            Views.Open<UIStarryBaseStarPopupView>(new UIStarryBaseStarPopupModel(own));
            if (isLost)
            {
                BIEventHelper.SendStarryEvent_EndOccupy(BIEventHelper.eEndOccupyType.LostStarryBase, own);
            }
        }

        StarryBaseNetWorkHelper.Request_settlement();
    }
}
