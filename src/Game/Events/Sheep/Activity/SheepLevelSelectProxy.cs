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

    public ServerActivity? Running =>
        ServerActivitySystem.GetInstance().GetActivityById(Data.ActiveID) is { activityState: ActivityState.PLAY } open ? open : null;

    public int MaxLevel => Plan[1] - Plan[0] + 1;

    public int FinalDropID => Plan[2];

    public int CurrentLevel => Math.Min(Data.CompletedLevel + 1, MaxLevel);

    public int CurrentHeap => RowOf(CurrentLevel).Levelid;

    public bool HasFinalReward => Data.CompletedLevel >= MaxLevel && !Data.HasReceivedFinalReward;

    /// <summary>The first and the last row of "sheep_reward", and the final drop.</summary>
    private int[] Plan => Array.ConvertAll(
        (Rows<EventOpenRow>.Find(Data.ActiveID) ?? Rows<EventOpenRow>.All.First(row => row.Type == ActivityType)).EventArg.Split('&'),
        int.Parse);

    [GameStep(GamePhase.StartUp, 39, 2)]
    public void Init()
    {
        MSG_SERVER_ACTIVITY_CHANGE_STATE.Listen(SingletonManager.UserScope, (id, type, _) => TryStart(id, type));
        MSG_SERVER_ACTIVITY_CLEAR_DATA.Listen(SingletonManager.UserScope, Close);
    }

    public SheepReward RowOf(int level) => Rows<SheepReward>.Get(Plan[0] + level - 1);

    public int GetPreSaveLevel(int level) => Enumerable.Range(1, level - 1).LastOrDefault(below => RowOf(below).SavingPoint == 1, 1);

    public bool HasBox(int level) => RowOf(level).SPReward > 0 && !Data.HasReceivedRewardLevels.ContainsKey(level);

    public DropResult OpenBox(int level)
    {
        if (level > Data.CompletedLevel || !HasBox(level))
        {
            return new DropResult();
        }

        Data.HasReceivedRewardLevels[level] = 0;
        return DropSystem.GetInstance().Drop(RowOf(level).SPReward, Reason);
    }

    public DropResult ReceiveFinalReward()
    {
        if (!HasFinalReward)
        {
            return new DropResult();
        }

        Data.HasReceivedFinalReward = true;
        BIEventHelper.SendSheepGetFinalReward();
        return DropSystem.GetInstance().Drop(FinalDropID, Reason);
    }

    public DropResult Win()
    {
        var level = Data.CompletedLevel = CurrentLevel;
        if (Data.HasReceivedPassRewardLevels.ContainsKey(level))
        {
            return new DropResult();
        }

        Data.HasReceivedPassRewardLevels[level] = 0;
        return DropSystem.GetInstance().Drop(RowOf(level).Reward, Reason);
    }

    public void AddCompletedLevel(int levels) => Data.CompletedLevel = Math.Clamp(Data.CompletedLevel + levels, 0, MaxLevel);

    /// <summary>Falls back to the last save point; it never moves the player up.</summary>
    public void GiveUp()
    {
        CoinProxy.GetInstance().TrySpend(Stamina, 1, Reason);
        if (Data.CompletedLevel < MaxLevel)
        {
            Data.CompletedLevel = Math.Min(Data.CompletedLevel, GetPreSaveLevel(CurrentLevel));
        }
    }

    public void ShowResult(UISheepResultModel result) =>
        UIManager.GetInstance().Open(result.IsWon ? nameof(UISheepSuccessedView) : nameof(UISheepFailView), result);

    public void ShowMap(bool isAfterWin) => UIManager.GetInstance().Open<UISheepSelectView>(new UILevelPathModel(isAfterWin));

    void ISheepEntrance.Return()
    {
    }

    private void TryStart(int id, int type)
    {
        if (type == ActivityType && Data.ActiveID <= 0)
        {
            CoinProxy.GetInstance().ResetValue(Stamina);
            (Data.ActiveID, Data.PhysicalStamp) = (id, TimeHelper.GetTimeStamp());
        }
    }

    private void Close(int id)
    {
        if (id == Data.ActiveID)
        {
            SheepProxy.GetInstance().Close();
            Initialized();
        }
    }
}
