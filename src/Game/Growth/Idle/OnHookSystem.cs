/*
 * Turns elapsed time into idle rewards. Init hooks the system up; once Open has run, Update checks
 * every ten seconds, and CalculateOnHookAward lets the yield row of the player's level roll the
 * uncounted time into a copy of the pile, which it then saves. While a collection waits for the
 * lord's answer, _isCollecting holds accrual back. ChangeUser stops accrual until Open runs again.
 */
using static Game.Config.GameConstants;

namespace Game.Growth;

/// <summary>
/// The rewards that pile up whether the game runs or not. They follow from two saved stamps: when the pile began, and up to when it has
/// been counted. The second never moves back with the clock, so no stretch of time is paid twice.
/// </summary>
public sealed partial class OnHookSystem : SingletonObject<OnHookSystem>, IChangeUser
{
    public const int AdID = 103;

    private const int MaxTimeConfig = 10;
    private const int ShowEntryConfig = 11;
    private const int ExtendBonusConfig = 16;
    private const float AccrualSeconds = 10;

    private float _timer;
    private bool _isOpen;

    public long MaxTime_Second => BaseConfig.Long(MaxTimeConfig);

    public long MinTime_ShowEntry => BaseConfig.Long(ShowEntryConfig);

    public int DropID => GetDropIDByLevel(LevelHelper.GetInstance().CurrentEpisodeIDOfMainType);

    private static OnHookProxy Store => OnHookProxy.GetInstance();

    private static long Now => TimeHelper.GetTimeStamp();

    private static OperationData GoldFactor => LevelBonuses.Of(NON_COMBAT_ATTRIBUTE_GOLD_COIN_GAIN_HANGING_UP);

    /// <summary>
    /// Taking the later of the two keeps the span from shrinking when the clock goes back: started
    /// at 1000, counted to 4600 and with the clock at 2000, it stays 3600.
    /// </summary>
    private static long SecondsSinceStart => Math.Max(Now, Store.timeStamp_LastCalculateAwawrd) - Store.timeStamp_StartTiming;

    /// <summary>
    /// Null only when the default row is missing too; accrual then adds nothing.
    /// </summary>
    private OnHookTableData? Yield =>
        OnHookSystemData.GetTableData(DropID) ?? OnHookSystemData.GetTableData(OnHookSystemData.DefaultDropID);

    public static int GetDropIDByLevel(int level) => LevelCatalogue.Find(level)?.dropID ?? OnHookSystemData.DefaultDropID;

    [GameStep(GamePhase.StartUp, 11)]
    public void Init()
    {
        DropSystem.GetInstance().Output.IdleGoldSpeed = GetGetGoldSpeed;
        SystemManagement.WhenOpen(SystemIds.IdleReward, SingletonManager.UserScope, Open);
        PauseNotifications.GetInstance().AddBuilder(nameof(PauseNotifications.OnHookAward_Notification), () =>
            PauseNotifications.OnHookAward_Notification(Store.timeStamp_StartTiming, MaxTime_Second, GoldWhenFull()));
    }

    [GameStep(GamePhase.Logic, 8)]
    public void Update(float deltaTime)
    {
        if (!_isOpen || (_timer += deltaTime) < AccrualSeconds)
        {
            return;
        }

        _timer = 0;
        CalculateOnHookAward();
        NotifyEntryButton();
    }

    [GameStep(GamePhase.StartUp, 52, 3)]
    public bool DisplayOnHookView_Login()
    {
        if (!ShowEntryIcon() || !UIManagerExtension.MayInterrupt)
        {
            return false;
        }

        UIManager.GetInstance().Open<UIOnHookAwardView>(new UIModel { onlyInPopupQueue = true });
        return true;
    }

    /// <summary>
    /// PayTribute reads _isCollecting when the lord's answer comes, and an answer that finds it
    /// cleared counts as unanswered and grants nothing.
    /// </summary>
    public void ChangeUser() => (_isOpen, _isCollecting, _timer) = (false, false, 0);

    /// <summary>Counts the whole minutes since the last time into the pile.</summary>
    public void CalculateOnHookAward()
    {
        // A collection fixes its gold before it asks the lord, and the grant empties the pile, so
        // gold added in between would be lost.
        if (!_isOpen || _isCollecting || Yield is not { } row)
        {
            return;
        }

        RecoverFromWrongClock();
        var from = Math.Max(Store.timeStamp_StartTiming, Store.timeStamp_LastCalculateAwawrd);
        // Time past the cap earns nothing: with a start at 0, a cap of 28800 and the clock at
        // 40000, counting ends at 28800.
        var to = Math.Min(Now, Store.timeStamp_StartTiming + MaxTime_Second);
        if (to - from >= TimeHelper.SecondsPerMinute)
        {
            Store.Accrued = Fill(Store.Accrued, row, to - from);
            Store.timeStamp_LastCalculateAwawrd = to;
        }
    }

    public bool CheckIsOutsideTheUpper() => Store.timeStamp_LastCalculateAwawrd - Store.timeStamp_StartTiming >= MaxTime_Second;

    /// <summary>Gold per minute.</summary>
    public OperationData GetGetGoldSpeed() => Yield is { } row ? row.dropGoldCountPerMin * GoldFactor : OperationData.Zero;

    /// <summary>The minutes that the pile stands for.</summary>
    public int GetCalculateAwardOnHookTime() => (int)(Math.Clamp(SecondsSinceStart, 0, MaxTime_Second) / TimeHelper.SecondsPerMinute);

    public bool ShowEntryIcon() => _isOpen && SecondsSinceStart >= MinTime_ShowEntry;

    public bool ShowEntryButonRedPoint() => Store.goldCount_Received.GreaterThanZero || Store.propID2Count.Count() > 0;

    public void NotifyEntryButton() => MSG_ONHOOK_REFRESH_ENTRY_BUTTON.Post(ShowEntryIcon(), ShowEntryButonRedPoint());

    /// <summary>
    /// Changes the pot it is given. Callers must assign the result to the store, whose getters
    /// return copies.
    /// </summary>
    private static IdlePot Fill(IdlePot pot, OnHookTableData row, long seconds)
    {
        Store.DropGoldCountPerMinute = row.dropGoldCountPerMin;
        row.Roll(pot, seconds, GoldFactor);
        return pot;
    }

    private void Open()
    {
        _isOpen = true;
        // Without this, a new player would be paid a full pile for the time since stamp 0.
        if (Store.timeStamp_StartTiming == 0)
        {
            Store.timeStamp_StartTiming = Store.timeStamp_LastCalculateAwawrd = Now;
        }

        CalculateOnHookAward();
    }

    // Stamps days ahead were made by a wrong clock. Waiting out one full pile repays whatever that clock paid in advance.
    private void RecoverFromWrongClock()
    {
        var ahead = Store.timeStamp_LastCalculateAwawrd - Now;
        if (ahead > MaxTime_Second && WrongClock.HasMade(Store.timeStamp_LastCalculateAwawrd))
        {
            // Both stamps move by the same amount, so the length already counted stays. With a cap
            // of 100 and a stamp 500 ahead, both go back 400, which leaves that stamp 100 ahead.
            Store.timeStamp_StartTiming -= ahead - MaxTime_Second;
            Store.timeStamp_LastCalculateAwawrd -= ahead - MaxTime_Second;
        }
    }

    private OperationData GoldWhenFull()
    {
        // Only whole minutes count: 150 seconds to come add two minutes of gold.
        var secondsToCome = Store.timeStamp_StartTiming + MaxTime_Second - Store.timeStamp_LastCalculateAwawrd;
        return (Store.goldCount_Received + (GetGetGoldSpeed() * Math.Max(0, secondsToCome / TimeHelper.SecondsPerMinute))).Round();
    }
}
