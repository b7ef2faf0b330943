using static Game.Config.GameConstants;

namespace Game.Modes.StarryBase;

/// <summary>A visit to the star map: the room, which is asked for again and again, and the end of the player's occupation.</summary>
public sealed partial class StarryBaseSystem : SingletonObject<StarryBaseSystem>, IModeScene, IChangeUser
{
    private const int PollMilliseconds = 5000;

    private readonly Scope _visit = new();
    private readonly Scope _polling = new();
    private long _toldOccupation;
    private long _settledOccupation;

    public KeptDeed<Behavioral_Response> Theft { get; } = ForTicket("theftstar");

    public KeptDeed<Behavioral_Response> Seize { get; } = ForTicket("robberystar");

    public KeptDeed<Behavioral_Response> Shielding { get; } = ForTicket("openshield");

    public bool IsVisiting { get; private set; }

    public RoomData roomData { get; private set; } = NoRoom;

    /// <summary>The map of the visit, once it is there to be looked at.</summary>
    public StarryBaseMap? starryBaseMap { get; set; }

    public Signal RoomChanged { get; } = new();

    private static RoomData NoRoom => new() { Result = eStarryBaseResultType.No_Room };

    private static UIManager Views => UIManager.GetInstance();

    private static StarryBaseProxy Store => StarryBaseProxy.GetInstance();

    private static RTSStarryBasePlayerData Saved => Store.Data.PlayerData;

    public void Open(object? parameter)
    {
        IsVisiting = true;
        MSG_STARRY_BASE_SEIZE_CLOSE.Listen(_visit, OnSeizeForceClosed);
        UIManagerExtension.LeaveMainScreen();
        Views.Open<UIStarryBaseMainView>();
        Views.Close<UICutSceneView>();
        SoundManager.GetInstance().PlayMusic("home");
        MSG_COIN_CHANGED.Listen(_visit, OnCoinModifyCB);
        ArmPoll();
        CheckPlayerStarStatus();
        if (parameter is GameStarryBaseParameter { args: StarryBaseStealOrSeize_PostBattleData { type: { } type } fight })
        {
            Views.Open<UIStarryBaseStarStealOrSeizeResultView>(new UIStarryBaseStarStealOrSeizeSuccessModel(
                type, fight.incomeString_thisTime, fight.incomeString_origionStar, fight.storyReport));
        }
    }

    public void Close()
    {
        (IsVisiting, starryBaseMap) = (false, null);
        _visit.Dispose();
        _polling.Dispose();
    }

    public void ChangeUser() => (roomData, _toldOccupation, _settledOccupation) = (NoRoom, 0, 0);

    public void UpdateRoomData(RoomData room)
    {
        roomData = room;
        if (room.Find(User.UserID) is { } own)
        {
            StoragePlayerData(room, own);
        }

        RoomChanged.Raise();
    }

    /// <summary>Adds to the wallet, and to the score that the next look at the room reports.</summary>
    public void SendProfit(long profit)
    {
        if (profit > 0)
        {
            // During a visit the score hears of it by itself.
            Saved.Score += IsVisiting ? 0 : profit;
            CoinProxy.GetInstance().Gain(CURRENCY_TYPE_STARRY_BASE_GOLD, profit, CurrencyObtainPass.星空基地);
        }
    }

    /// <summary>
    /// Pays what the deed just answered has earned, which is the deed's own word or, after a lost reply, more: whatever the room's score is
    /// ahead. The next look at the room reports it at once.
    /// </summary>
    public void PayDeed()
    {
        var own = GetPlayerInfoModel();
        SendProfit(Math.Max(own.AddScore, own.Score - Saved.Score));
        if (IsVisiting)
        {
            ArmPoll(0);
        }
    }

    /// <summary>Has an occupation that is over paid.</summary>
    /// <param name="callback">Runs once it is.</param>
    /// <param name="how">In the background when the player has asked for nothing.</param>
    public void Settlement(Action? callback = null, GameRequest? how = null) => StarryBaseNetWorkHelper.Request_settlement(
        result =>
        {
            if (result == eStarryBaseResultType.Success)
            {
                PayDeed();
                callback?.Invoke();
            }
        },
        how);

    /// <summary>Without an outcome the fight was seen before, and the map is all that the player comes back to.</summary>
    public static void ReplayStory(StoryReport report, StarryBaseStealOrSeize_PostBattleData? outcome = null) =>
        MSG_GAMESTATE_GOTO_STORY.Post(
            new GameStoryParameter(report, outcome ?? new StarryBaseStealOrSeize_PostBattleData(null, "", "", report)));

    private static KeptDeed<Behavioral_Response> ForTicket(string api) =>
        new(api) { IsDone = HasTakenPlace, Pass = CurrencyObtainPass.星空基地 };

    // Without the fight that it speaks of, an answer counts as none.
    private static bool HasTakenPlace(Behavioral_Response reply) =>
        reply.Result is eStarryBaseResultType.Success or eStarryBaseResultType.Theft_Success
        || reply.RoomData?.Find(User.UserID)?.AttackStoryReport != null;

    internal static void Leave()
    {
        MSG_GAMESTATE_TRANS_2_LEVEL.Post();
        UIManagerExtension.ReturnTo(MainTab.BigMap);
    }

    [GameStep(GamePhase.Start, 33)]
    private void Register()
    {
        GameControl.State<GameStarryBase>().Scene = this;
        MainTabRedpoints.GetInstance().Add(MainTab.BigMap, () => Store.HasRedpoint);
    }

    private void OnCoinModifyCB(int currency, object total, MonitorOperation operation, object change, CurrencyObtainPass pass)
    {
        if (currency == CURRENCY_TYPE_STARRY_BASE_GOLD && operation == MonitorOperation.Plus)
        {
            Saved.Score += Convert.ToInt64(change);
            ArmPoll(0);
        }
    }

    private static void OnSeizeForceClosed()
    {
        Leave();
        UICommonTools.ShowTips("tips文字key26");
    }

    private void ArmPoll(int milliseconds = PollMilliseconds)
    {
        _polling.Dispose();
        if (IsVisiting)
        {
            _polling.After(milliseconds, () =>
            {
                ArmPoll();
                StarryBaseNetWorkHelper.Request_refreshSeize(GameRequest.Poll, OnUpdateRefreshCB);
            });
        }
    }

    private void OnUpdateRefreshCB(bool isFresh)
    {
        if (isFresh && IsVisiting)
        {
            CheckPlayerStarStatus();
        }
    }

    private static void StoragePlayerData(RoomData room, StarryBasePlayerInfoModel own)
    {
        if (Store.Data.RoomId != room.Id)
        {
            (Store.Data.RoomId, Saved.Score) = (room.Id, 0);
        }

        Saved.Take(own);
    }

    // Only after a look at the room, so that a settlement which is refused is not asked for again at once.
    private void CheckPlayerStarStatus()
    {
        var own = GetPlayerInfoModel();
        SendProfit(own.Score - Saved.Score);
        if (own.HoldStartTime < 1 || own.HoldStartTime == _settledOccupation)
        {
            return;
        }

        var lost = own.FindEviction();
        var isComplete = own.StarID > 0 && GetStarTableData(own.StarID) is { } kind
            && StarryBasePlayerInfoModelHelper.GetOccupyTime(own, activeOut: false) >= kind.occupationTime_Max;
        if (_toldOccupation != own.HoldStartTime && (lost != null || isComplete))
        {
            _toldOccupation = own.HoldStartTime;
            Views.Open<UIStarryBaseStarPopupView>(
                new UIStarryBaseStarPopupModel(
                    lost != null ? UIStarryBaseStarPopupModel.Type.LostStarryBase : UIStarryBaseStarPopupModel.Type.CompleteOccupation, own)
                {
                    holdStartTime = own.HoldStartTime,
                    starID_lostStarryBase = lost?.StarID ?? 0,
                });
            Store.TurnOffShield(own.IsProtect);
        }

        // One that was given up is settled here if its settlement did not come through.
        if (lost != null || isComplete || own.HoldEndTime > 0)
        {
            Settlement(() => _settledOccupation = own.HoldStartTime, GameRequest.Report);
        }
    }
}
