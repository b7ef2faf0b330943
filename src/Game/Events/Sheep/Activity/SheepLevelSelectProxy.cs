using Game.Events.PurchaseEvents;

namespace Game.Events.Sheep;

/// <summary>
/// The sheep activity that the server schedules: a ladder with boxes, save points and a final reward, where giving up costs stamina.
/// The main screen keeps no button for it.
/// </summary>
public sealed class SheepLevelSelectProxy : ArchiveStore<SheepLevelSelectProxy, RTSSheepLevelSelect>, ISheepEntrance
{
    public const int ActivityType = 1;
    public const int Stamina = GameConstants.CURRENCY_TYPE_SHEEP_PHYSICAL;
    public const CurrencyObtainPass Reason = CurrencyObtainPass.zazu;

    private SheepLevelSelectData? _runtimeData;
    private bool _isInit;

    public ServerActivity? Running =>
        ServerActivitySystem.GetInstance().GetActivityById(Data.ActiveID) is { activityState: ActivityState.PLAY } open ? open : null;

    /// <summary>The levels of the activity that the server has reported, or those of the next before it has.</summary>
    public SheepLevelSelectData RuntimeData => _runtimeData ??= SheepLevelSelectData.Create(Data.ActiveID);

    public long CurrentRun => Running is null ? EventRun.Over : Data.ActiveID;

    /// <summary>The run whose progress is kept, which is cleared away some time after its end.</summary>
    public long StoredRun => IsValidStorageData() ? Data.ActiveID : EventRun.Over;

    public int CurrentLevel => UISheepHelper.GetCurrentLevel();

    public int CurrentHeap => UISheepHelper.RowOf(CurrentLevel).Levelid;

    public bool HasFinalReward => Data.CompletedLevel >= RuntimeData.MaxLevel && !Data.HasReceivedFinalReward;

    [GameStep(GamePhase.StartUp, 39, 2)]
    public void Init()
    {
        MSG_SERVER_ACTIVITY_CHANGE_STATE.Listen(SingletonManager.UserScope, (id, type, _) =>
        {
            if (type == ActivityType)
            {
                TryStart(id);
            }
        });
        MSG_SERVER_ACTIVITY_CLEAR_DATA.Listen(SingletonManager.UserScope, id =>
        {
            if (IsValidStorageData() && id == Data.ActiveID)
            {
                Close();
            }
        });
    }

    /// <summary>Whether the store holds the progress of an activity.</summary>
    public bool IsValidStorageData() => Data.ActiveID > 0;

    /// <summary>Takes up the first activity reported after a login. Progress in an earlier one stays until it is cleared away.</summary>
    public void TryStart(int activityID)
    {
        if (_isInit)
        {
            return;
        }

        (_isInit, _runtimeData) = (true, SheepLevelSelectData.Create(activityID));
        if (!IsValidStorageData())
        {
            CoinProxy.GetInstance().ResetValue(Stamina);
            Initialized();
            Data.ActiveID = activityID;
        }
    }

    public void Close()
    {
        SheepProxy.GetInstance().Close();
        _runtimeData = null;
        Initialized();
    }

    public override void ChangeUser() => (_isInit, _runtimeData) = (false, null);

    /// <summary>Whether the box of a level has been opened.</summary>
    public bool IsLevelReceived(int level) => Data.HasReceivedRewardLevels.ContainsKey(level);

    /// <summary>Whether a level has been won and paid for.</summary>
    public bool IsLevelPassReceived(int level) => Data.HasReceivedPassRewardLevels.ContainsKey(level);

    public DropResult OpenBox(int level)
    {
        var dropID = UISheepHelper.RowOf(level).SPReward;
        if (level > Data.CompletedLevel || dropID <= 0 || IsLevelReceived(level))
        {
            return new DropResult();
        }

        Data.HasReceivedRewardLevels[level] = 0;
        return DropSystem.GetInstance().Drop(dropID, Reason);
    }

    /// <summary>Grants the prize for the last level; null when there is none to collect.</summary>
    public DropResult? ReceiveFinalReward()
    {
        if (!HasFinalReward)
        {
            return null;
        }

        Data.HasReceivedFinalReward = true;
        BIEventHelper.SendSheepGetFinalReward();
        return DropSystem.GetInstance().Drop(RuntimeData.DropID, Reason);
    }

    public DropResult Win()
    {
        var level = CurrentLevel;
        AddCompletedLevel(1);
        if (IsLevelPassReceived(level))
        {
            return new DropResult();
        }

        Data.HasReceivedPassRewardLevels[level] = 0;
        return DropSystem.GetInstance().Drop(UISheepHelper.RowOf(level).Reward, Reason);
    }

    public void AddCompletedLevel(int count) => SetCompletedLevel(Data.CompletedLevel + count);

    public void SetCompletedLevel(int level) => Data.CompletedLevel = Math.Clamp(level, 0, RuntimeData.MaxLevel);

    /// <summary>Falls back to the last save point; it never moves the player up.</summary>
    public void GiveUp()
    {
        CoinProxy.GetInstance().TrySpend(Stamina, 1, Reason);
        if (Data.CompletedLevel < RuntimeData.MaxLevel)
        {
            SetCompletedLevel(Math.Min(Data.CompletedLevel, UISheepHelper.GetPreSaveLevel(CurrentLevel)));
        }
    }

    public void ShowResult(UISheepResultModel result) =>
        UIManager.GetInstance().Open(result.IsWon ? nameof(UISheepSuccessedView) : nameof(UISheepFailView), result);

    public void AskToLeave() => UIManager.GetInstance().Open<UISheepExitView>();

    public void ShowMap(bool isAfterWin) => UIManager.GetInstance().Open<UISheepSelectView>(new UILevelPathModel(isAfterWin));

    void ISheepEntrance.Return()
    {
    }

    protected override RTSSheepLevelSelect CreateData() => new(true) { PhysicalStamp = TimeHelper.GetTimeStamp() };
}
