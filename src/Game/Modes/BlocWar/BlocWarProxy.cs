using static Game.Config.GameConstants;

namespace Game.Modes.BlocWar;

/// <summary>Follows the bloc wars of the calendar, and keeps the record and the server's standings of the player's.</summary>
public sealed class BlocWarProxy : ArchiveStore<BlocWarProxy, RTSBlocWarData>
{
    private const int PopUpModeConfig = 385;
    private const int OnceInAWar = 1;
    private const int OnceADay = 2;
    private const int RetrySeconds = 10;

    private long _syncAt;

    /// <summary>Null until the server has answered about this war.</summary>
    public BlocInfo? blocInfo { get; private set; }

    public BlocGroupInfo? OwnFaction => blocInfo?.GetInfoByGourpID(blocInfo.Group);

    public ActivityTimeProxy.ActivityTimeData? Window =>
        Data.Id > 0 ? ActivityTimeProxy.GetInstance().GetActivityTimeData(ActivityTimeProxy.ActivityType.BlocWar, Data.Id) : null;

    public bool IsRunning => Window?.IsInActTime() == true;

    public int GetCollectonUpGroup() => Window?.GetBlocWarParameter() ?? 0;

    public bool ShowRed() => SystemManagement.IsSystemOpen(SystemIds.BlocWar) && (BlocWarRewards.CanReceiveReward()
        || (IsRunning && (Data.GroupID == 0 || BlocWarRewards.CanReceive(BlocWarLadder.Personal) || BlocWarDevelopment.HasRedpoint)));

    public override void ChangeUser() => (blocInfo, _syncAt) = (null, 0);

    /// <summary>A war that the player has fought in stays until its prizes are taken; any other gives way when it closes.</summary>
    public void CheckActivity()
    {
        if (!BlocWarRewards.CanReceiveReward() && Window?.IsInActTime(useCloseTime: true) != true)
        {
            var id = ActivityTimeProxy.GetInstance().GetCurrentActivity(ActivityTimeProxy.ActivityType.BlocWar)?.id ?? -1;
            if (id != Data.Id)
            {
                StartActivity(id);
            }
        }

        if (Data.LastResetTime < TimeHelper.GetTimeStamp_UTC_Zero() || WrongClock.HoldsUp(Data.LastResetTime))
        {
            ResetData_Day();
        }
    }

    /// <summary>The first call of a war joins a faction. The callback hears whether the server has let the player in.</summary>
    public void ReqBlocInfo(Action<bool> onAnswer) => Send(
        GameRequest.Plain,
        "blocWarInfo",
        reply =>
        {
            onAnswer(reply.Result == ApiResult.Success);
            if (reply.GiftedItemCount - Data.GiftsTaken is > 0 and var gifts && IsRunning)
            {
                Data.GiftsTaken += gifts;
                var potions = DropSystem.GetInstance().DropItem(
                    DropResultItem.OfID(CURRENCY_TYPE_BLOCWAR_RECOVERYITEM_COIN, gifts), CurrencyObtainPass.阵营活动);
                UIManager.GetInstance().Open<UIInfoDropRewardView>(
                    new UIInfoDropRewardModel(potions) { InfoKey = "阵营争锋阵营恢复剂获取提升", Names = reply.Names });
            }
        },
        () => onAnswer(false));

    /// <summary>Sends the whole score; should that fail, it is sent again until the server has it, also after a restart.</summary>
    public void SendBattleResultToServer()
    {
        var total = Data.TotalScore;
        _syncAt = TimeHelper.GetTimeStamp_UTC() + RetrySeconds;
        Send(GameRequest.Poll, "blocWarReport", OnReported, onFailure: null, ("score", total));

        // What comes too late for the server does not count in the player's own record either.
        void OnReported(BlocInfo reply)
        {
            if (reply.Result == ApiResult.Success)
            {
                Data.ReportedScore = total;
            }
            else if (reply.Result == BlocInfo.Closed)
            {
                Data.TotalScore = Data.ReportedScore;
            }
        }
    }

    /// <summary>Posts a request about this war, and keeps the standings that come back. An answer about an earlier war is none.</summary>
    public void Send(
        GameRequest request, string api, Action<BlocInfo> onReply, Action? onFailure, params (string Name, object Value)[] fields)
    {
        var war = Data.Id;
        request.Post<BlocInfo>(api, OnReply, onFailure, [("id", war), .. fields]);

        void OnReply(BlocInfo reply)
        {
            if (war != Data.Id)
            {
                onFailure?.Invoke();
                return;
            }

            if (reply.Result == ApiResult.Success)
            {
                (blocInfo, Data.GroupID) = (reply, reply.Group);
            }

            onReply(reply);
        }
    }

    [GameStep(GamePhase.Start, 27)]
    private void Register() => MainTabRedpoints.GetInstance().Add(MainTab.BigMap, ShowRed);

    [GameStep(GamePhase.StartUp, 29)]
    private void Init() => SingletonManager.UserScope.EverySecond(Follow);

    [GameStep(GamePhase.StartUp, 52, 2)]
    private void OpenPopup_Login() => PopUpIf(BaseConfig.Int(PopUpModeConfig) switch
    {
        OnceInAWar => Data.PopUpStamp < 1,
        OnceADay => !WrongClock.IsOfToday(Data.PopUpStamp),
        _ => false,
    });

    [GameStep(GamePhase.LevelFrame, 53)]
    private void OpenPopup_First() => PopUpIf(Data.PopUpStamp < 1);

    private void PopUpIf(bool isDue)
    {
        if (isDue && UIManagerExtension.MayInterrupt && SystemManagement.IsSystemOpen(SystemIds.BlocWar) && IsRunning)
        {
            Data.PopUpStamp = TimeHelper.GetTimeStamp();
            UIManager.GetInstance().Open<UIBlocWarPopUpView>();
        }
    }

    private void Follow()
    {
        if (!User.IsLoggedIn || !SystemManagement.IsSystemOpen(SystemIds.BlocWar))
        {
            return;
        }

        CheckActivity();
        if (IsRunning || Data.ReportedScore < Data.TotalScore)
        {
            Synchronize();
        }
    }

    // The red points need the faction's standing also before the player has opened the war.
    private void Synchronize()
    {
        if (Data.GroupID == 0 || TimeHelper.GetTimeStamp_UTC() < _syncAt)
        {
            return;
        }

        if (Data.ReportedScore < Data.TotalScore)
        {
            SendBattleResultToServer();
        }
        else if (blocInfo == null)
        {
            _syncAt = TimeHelper.GetTimeStamp_UTC() + RetrySeconds;
            Send(GameRequest.Poll, "blocWarInfo", _ => { }, onFailure: null);
        }
    }

    private void StartActivity(int id)
    {
        (Data.Id, Data.GroupID, Data.Received, Data.PopUpStamp, blocInfo) = (id, 0, false, 0, null);
        (Data.HighestScore, Data.TotalScore, Data.ReportedScore, Data.GiftsTaken) = (0, 0, 0, 0);
        Data.ShopData = new RTSPVPShopData { Seed = PVPShop.GetRandomSeed() };
        Data.ProgressReward.Clear();
        ResetData_Day();
        CoinProxy.GetInstance().ResetValue(CURRENCY_TYPE_BLOCWAR_RECOVERYITEM_COIN);
        CoinProxy.GetInstance().ResetValue(CURRENCY_TYPE_BLOCWAR_EXP_COIN);
        CoinProxy.GetInstance().ResetValue(CURRENCY_TYPE_BLOCWAR_PROGRESSSCORE_COIN);
        RTSManager.GetInstance().SaveToServer();
    }

    private void ResetData_Day()
    {
        Data.RoleHp.Clear();
        Data.RoleBuyTimes.Clear();
        (Data.BuyHpTimes, Data.DayBattleTimes, Data.DayRecoveredTimes) = (BlocWarEntries.RecoverBuyLimitDay, 0, 0);
        Data.LastResetTime = TimeHelper.GetTimeStamp_UTC();
    }
}
