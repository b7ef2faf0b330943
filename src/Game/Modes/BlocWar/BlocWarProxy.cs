using static Game.Config.GameConstants;
using static Game.Meta.ActivityTimeProxy;
using ActivityType = Game.Meta.ActivityTimeProxy.ActivityType;

namespace Game.Modes.BlocWar;

/// <summary>Takes the player through the bloc wars of the calendar, each with its fights, its results and its prizes.</summary>
public sealed partial class BlocWarProxy : ArchiveStore<BlocWarProxy, RTSBlocWarData>
{
    private const int PopUpModeConfig = 385;
    private const int OnceInAWar = 1;
    private const int OnceADay = 2;

    private IDisposable? _nextCheck;
    private IDisposable? _nextDay;

    /// <summary>The war that the player takes part in; below 1 between two wars.</summary>
    public int ActivityID => Data.Id;

    public ActivityTimeData? Window => Data.Id > 0 ? Calendar.GetActivityTimeData(ActivityType.BlocWar, Data.Id) : null;

    public bool IsRunning => Window?.IsInActTime() == true;

    /// <summary>The constellation whose heroes bring more points in this war, if any.</summary>
    public CollectionGroupTableData? Favoured => Rows<CollectionGroupTableData>.Find(GetCollectonUpGroup());

    private static ActivityTimeProxy Calendar => ActivityTimeProxy.GetInstance();

    private static ActivityTimeData? CurrentWindow => Calendar.GetCurrentActivity(ActivityType.BlocWar);

    private static CoinProxy Wallet => CoinProxy.GetInstance();

    /// <summary>The id of the favoured constellation; 0 for none.</summary>
    public int GetCollectonUpGroup() => Window?.GetBlocWarParameter() ?? 0;

    public bool ShowRed() => SystemManagement.IsSystemOpen(SystemIds.BlocWar) && Window?.IsInEndCloseTime() != true
        && (CanReceiveReward() || CanReceiveProgressReward() || CanReceiveGroupProgressReward(checkTimes: true)
            || CanAddAddExp(checkTimes: true));

    public override void ChangeUser()
    {
        _run?.Dispose();
        _report.Forget();
        ForgetServer();
    }

    /// <summary>Joins a war that runs, sees to the final ranks of one that has ended, and otherwise waits for the next moment.</summary>
    public void CheckActivity()
    {
        if (Window is { } war && !IsOfWrongClock(war))
        {
            // A war is not left before its last fight has been paid.
            if (IsRunning || Data.Report.Key == 0)
            {
                CheckActivity_HasRecord(war);
            }
        }
        else if (CurrentWindow is { } current)
        {
            StartActivity(current);
        }
        else
        {
            CheckNextActivity();
        }
    }

    /// <summary>Leaves a war whose prizes are taken, and joins the one that may have begun meanwhile.</summary>
    public void JoinCurrent()
    {
        CheckActivity();
        if (Data.Id < 1)
        {
            CheckActivity();
        }
    }

    protected override RTSBlocWarData CreateData()
    {
        var data = base.CreateData();
        (data.BuyHpTimes, data.LastResetTime) = (RecoverBuyLimitDay, TimeHelper.GetTimeStamp_UTC());
        return data;
    }

    // The screens stay for the results, until the next war.
    [ShownDuring]
    private static long Run() => GetInstance().ActivityID is > 0 and var war ? war : EventRun.Over;

    [GameStep(GamePhase.Start, 27)]
    private void Register() => MainTabRedpoints.GetInstance().Add(MainTab.BigMap, ShowRed);

    [GameStep(GamePhase.StartUp, 29)]
    private void Init()
    {
        InitBattle();
        SystemManagement.WhenOpen(SystemIds.BlocWar, SingletonManager.UserScope, CheckActivity);
    }

    [GameStep(GamePhase.StartUp, 52, 2)]
    private void OpenPopup_Login() => PopUpIf(BaseConfig.Int(PopUpModeConfig) switch
    {
        OnceInAWar => Data.PopUpStamp < 1,
        OnceADay => !WrongClock.IsOfToday(Data.PopUpStamp),
        _ => false,
    });

    [GameStep(GamePhase.LevelFrame, 53)]
    private void OpenPopup_First() => PopUpIf(Data.PopUpStamp < 1);

    // A war that a clock far ahead has joined would keep the player out of all before it, once the days go on as they should.
    private static bool IsOfWrongClock(ActivityTimeData war) =>
        WrongClock.HasMade(war.startTime) && war.startTime > TimeProxy.GetInstance().EventTime;

    private void PopUpIf(bool isDue)
    {
        if (isDue && UIManagerExtension.MayInterrupt && SystemManagement.IsSystemOpen(SystemIds.BlocWar) && IsRunning)
        {
            Data.PopUpStamp = TimeHelper.GetTimeStamp();
            UIManager.GetInstance().Open<UIBlocWarPopUpView>();
        }
    }

    private void CheckActivity_HasRecord(ActivityTimeData war)
    {
        if (war.IsInActTime())
        {
            CheckAt(war.endTime, StopActivity);
        }
        else if (!HasPrizes)
        {
            CheckActivity_Settled(war);
        }
        else if (!AreRanksKnown && !IsFighting)
        {
            CalcResultRank(GameRequest.Poll, CheckActivity);
        }
    }

    private void CheckActivity_Settled(ActivityTimeData war)
    {
        if (war.IsInEndCloseTime())
        {
            CheckAt(war.closeTime, CloseActivity);
        }
        else
        {
            CheckNextActivity();
        }
    }

    private void StartActivity(ActivityTimeData war)
    {
        var due = TakeSteps(BlocWarLadder.Personal);
        ForgetServer();
        (Data.Id, Data.GroupID, Data.Rank, Data.ResultGroupRank, Data.PopUpStamp) = (war.id, 0, -1, -1, 0);
        (Data.Received, Data.ReceivedGroup) = (false, false);
        (Data.HighestScore, Data.GiftsTaken, Data.EnergyGiven, Data.Report.Key) = (0, 0, 0, 0);
        Data.ShopData = new RTSPVPShopData().Begin();
        RestoreEntries();
        CheckAt(war.endTime, StopActivity);
        MSG_ACTIVITY_BLOCWAR_START.Post(war.id);
        Wallet.ResetValue(CURRENCY_TYPE_BLOCWAR_RECOVERYITEM_COIN);
        Wallet.ResetValue(CURRENCY_TYPE_BLOCWAR_EXP_COIN);
        Wallet.ResetValue(CURRENCY_TYPE_BLOCWAR_PROGRESSSCORE_COIN);
        if (due.Count > 0)
        {
            // Steps that were left in the last war. Paid before, their potions would have gone with what was left of the others.
            UICommonTools.ShowRewards(Pay(due));
        }

        RTSManager.GetInstance().SaveToServer();
    }

    private void StopActivity()
    {
        MSG_ACTIVITY_BLOCWAR__END.Post(Data.Id);
        CheckActivity();
    }

    private void CloseActivity()
    {
        MSG_ACTIVITY_BLOCWAR__Close.Post(Data.Id);
        JoinCurrent();
    }

    private void CheckNextActivity()
    {
        (Data.Id, Data.Received, Data.ReceivedGroup) = (-1, false, false);
        if (Calendar.GetNextActivityData(ActivityType.BlocWar) is { } next)
        {
            CheckAt(next.startTime, CheckActivity);
        }
    }

    private void CheckAt(long moment, Action check)
    {
        _nextCheck?.Dispose();
        var seconds = Math.Max(0, moment - TimeProxy.GetInstance().EventTime);
        _nextCheck = SingletonManager.UserScope.After(seconds * TimeHelper.MillisecondsPerSecond, check);
    }

    private void InitBattle()
    {
        if (Data.LastResetTime < TimeHelper.GetTimeStamp_UTC_Zero() || WrongClock.HoldsUp(Data.LastResetTime))
        {
            RestoreEntries();
        }

        WaitForNextDay();
    }

    private void ResetData_Day()
    {
        RestoreEntries();
        WaitForNextDay();
    }

    private void WaitForNextDay()
    {
        _nextDay?.Dispose();
        var seconds = TimeHelper.GetTimeStamp_UTC_Zero() + TimeHelper.SecondsPerDay - TimeHelper.GetTimeStamp_UTC();
        _nextDay = SingletonManager.UserScope.After(seconds * TimeHelper.MillisecondsPerSecond, ResetData_Day);
    }
}
