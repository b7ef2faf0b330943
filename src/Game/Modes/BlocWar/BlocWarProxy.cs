using static Game.Config.GameConstants;

namespace Game.Modes.BlocWar;

/// <summary>Follows the bloc wars of the calendar, and keeps the record and the server's standings of the player's.</summary>
public sealed partial class BlocWarProxy : ArchiveStore<BlocWarProxy, RTSBlocWarData>
{
    private const int PopUpModeConfig = 385;
    private const int OnceInAWar = 1;
    private const int OnceADay = 2;

    public ActivityTimeProxy.ActivityTimeData? Window =>
        Data.Id > 0 ? ActivityTimeProxy.GetInstance().GetActivityTimeData(ActivityTimeProxy.ActivityType.BlocWar, Data.Id) : null;

    public bool IsRunning => Window?.IsInActTime() == true;

    public int GetCollectonUpGroup() => Window?.GetBlocWarParameter() ?? 0;

    public bool ShowRed() => SystemManagement.IsSystemOpen(SystemIds.BlocWar) && (BlocWarRewards.CanReceiveReward()
        || (IsRunning && (Data.GroupID == 0 || BlocWarRewards.CanReceive(BlocWarLadder.Personal) || BlocWarDevelopment.HasRedpoint)));

    public override void ChangeUser() => ForgetServer();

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
        Synchronize();
    }

    private void StartActivity(int id)
    {
        ForgetServer();
        (Data.Id, Data.GroupID, Data.Received, Data.Rank, Data.ResultGroupRank, Data.PopUpStamp) = (id, 0, false, -1, -1, 0);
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
