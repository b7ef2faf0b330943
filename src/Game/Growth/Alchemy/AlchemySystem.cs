/*
 * Runs the alchemy's clock, its daily elixir and its VIP time on top of the saved Data. Init
 * either opens the system at once or waits until it is unlocked; Open then starts UpdateTime,
 * which runs every second, begins new days and announces a finished make. Both grants go through
 * Receive, which checks the cap and sets the flag that bars a second grant until UpdateTime clears
 * it. OnBuyVip moves VipEndTime, and IsVip follows from comparing that with the clock.
 */
using static Game.Config.GameConstants;

namespace Game.Growth;

/// <summary>
/// Elixir comes once a day, and is brewed into hero pieces or spent in a shop. This part keeps the day, the grant and the VIP.
/// </summary>
public sealed partial class AlchemySystem : ArchiveStore<AlchemySystem, RTSAlchemyData>
{
    public const string SYSTEM_ID = SystemIds.Alchemy;

    private const int MaxCoinsConfig = 37;
    private const int DailyGrantConfig = 38;
    private const int ProductConfig = 39;
    private const int MakeAdConfig = 356;
    private const int RefreshAdConfig = 357;
    private const int VipConfig = 376;
    private const CurrencyObtainPass Pass = CurrencyObtainPass.炼金术;

    /// <summary>
    /// The state that the last UpdateTime saw, kept so that DONE is announced when it is reached
    /// and not on every tick.
    /// </summary>
    private SlimeState _announcedState;

    public int Ad_id1 => BaseConfig.Int(MakeAdConfig);

    public int Ad_id2 => BaseConfig.Int(RefreshAdConfig);

    public string _ProductID => BaseConfig.Text(ProductConfig);

    /// <summary>
    /// The VIP figures share one config entry, and the second argument picks among them.
    /// </summary>
    public int _VipAddRewardCount => BaseConfig.Int(VipConfig, 1);

    public int _VIPMakeReduceTime => BaseConfig.Int(VipConfig, 2);

    public int _VipAddMakePiece => BaseConfig.Int(VipConfig, 3);

    public int _VipAddRefreshCount => BaseConfig.Int(VipConfig, 4);

    public int _VIPDurationTime => BaseConfig.Int(VipConfig, 5) * TimeHelper.SecondsPerDay;

    public bool IsVip => Now < VipEndTime;

    public long VipEndTime => Data.VipEndTime;

    public bool HasReceived => Data.HasReceived;

    public bool HasReceivedVip => Data.HasReceivedVip;

    public bool HasRedPoint => Data.SystemOpen && (!HasReceived || GetSlimeState() == SlimeState.DONE || (IsVip && !HasReceivedVip));

    /// <summary>
    /// The base grant plus the crystals of each recipe whose hero is owned: a base of 50 with owned
    /// recipes of 5 and 10 gives 65. It is 0 once received.
    /// </summary>
    public int ReceiveCountNormal => HasReceived
        ? 0
        : BaseConfig.Int(DailyGrantConfig) + Rows<AlchemyInfo>.All.Where(recipe => IsOwned(recipe.Id)).Sum(recipe => recipe.crystals);

    public int ReceiveCountVip => IsVip && !HasReceivedVip ? _VipAddRewardCount : 0;

    private static long Now => TimeHelper.GetTimeStamp();

    private static long NextMidnight => TimeHelper.GetTimeStamp_Zero() + TimeHelper.SecondsPerDay;

    private static CoinProxy Wallet => CoinProxy.GetInstance();

    [GameStep(GamePhase.StartUp, 19)]
    public void Init()
    {
        LearnFirstRecipes();
        if (Data.SystemOpen)
        {
            Open();
        }
        else
        {
            SystemManagement.WhenOpen(SYSTEM_ID, SingletonManager.UserScope, Open);
        }
    }

    /// <summary>The most elixir that a daily grant fills up to.</summary>
    public int ReceiveMaxCount() => BaseConfig.Int(MaxCoinsConfig);

    /// <summary>Refuses a grant that would spill over the cap, unless it is forced; then the rest is lost.</summary>
    public bool OnReceive(bool force, Vector2 position) => Receive(isVip: false, force, position);

    public bool OnReceiveVip(bool force, Vector2 position) => Receive(isVip: true, force, position);

    /// <summary>The callback runs only when the purchase succeeds.</summary>
    public void BuyVip(Action<bool> result)
    {
        // With the VIP in force nothing is bought, and the callback does not run either.
        if (IsVip)
        {
            return;
        }

        PayProxy.GetInstance().PayInReal(_ProductID, (isPaid, _) =>
        {
            if (isPaid)
            {
                OnBuyVip();
                result(true);
            }
        }, null);
    }

    [Grants(Acquisition.AlchemyVip)]
    public static void GrantVip(PaymentProductInfo product) => GetInstance().OnBuyVip();

    public void OnBuyVip()
    {
        if (IsVip)
        {
            // An extension is added to the old end, so the time still left is kept. It does not
            // shorten the make.
            Data.VipEndTime += _VIPDurationTime;
            return;
        }

        // Counted from the start of today, so the day of purchase is the first day: 7 days bought
        // at noon last six and a half.
        Data.VipEndTime = TimeHelper.GetTimeStamp_Zero() + _VIPDurationTime;
        ShortenMake(_VIPMakeReduceTime);
    }

    private static bool IsOwned(int roleID) => RoleProxy.GetInstance().IsOwnThisRole(roleID);

    private void Open()
    {
        Data.SystemOpen = true;
        SwitchRoleId = Data.MakeId != 0 ? Data.MakeId : GetCouldMakeAlchemyIds().FirstOrDefault();
        // Runs once before the timer, so that a day or a make that ended while the game was closed
        // is handled at once.
        UpdateTime();
        SingletonManager.UserScope.EverySecond(UpdateTime);
    }

    // Both ends are compared with the clock, not waited for, so that neither is missed or moved by a sleeping computer.
    private void UpdateTime()
    {
        // The end minus the length is the start of the make. When WrongClock.HasMade holds for
        // that start, the make runs its full length again from now.
        if (WrongClock.HasMade(Data.MakeTimestamp - MakeTime(Data.MakeId)))
        {
            Data.MakeTimestamp = Now + MakeTime(Data.MakeId);
        }

        var isNewDay = TimeProxy.GetInstance().IsDue(Data.RefreshTimestamp, TimeHelper.SecondsPerDay);
        if (isNewDay)
        {
            Data.HasReceived = Data.HasReceivedVip = false;
            Data.RefreshCount = 0;
            Data.RefreshTimestamp = NextMidnight;
            Restock();
        }

        // Must be worked out before _announcedState is overwritten on the next line, or the change
        // to DONE would go unseen.
        var hasJustEnded = GetSlimeState() == SlimeState.DONE && _announcedState != SlimeState.DONE;
        _announcedState = GetSlimeState();
        if (isNewDay || hasJustEnded)
        {
            MSG_ALCHEMY_VIEW_REFRESH.Post();
        }
    }

    private bool Receive(bool isVip, bool force, Vector2 position)
    {
        // Read before the flags below are set, since the flag turns this count to 0.
        var due = isVip ? ReceiveCountVip : ReceiveCountNormal;
        var room = ReceiveMaxCount() - Wallet.GetNumber(CURRENCY_TYPE_ALCHEMY);
        // With a cap of 200, 180 held and 50 due, the room is 20: unforced, this returns false and
        // changes nothing; forced, 20 are granted.
        if (due > room && !force)
        {
            return false;
        }

        Data.HasReceivedVip |= isVip;
        Data.HasReceived |= !isVip;
        // A wallet already above the cap has negative room, which the clamp turns into a grant of
        // 0.
        var granted = (int)Math.Clamp(room, 0, due);
        Wallet.AddCoinWithAnimation(CURRENCY_TYPE_ALCHEMY, granted, position, false, true, Pass);
        BIEventHelper.SendEvent("Alchemy", ("alchemy_value", $"{granted}"), ("alchemy_vip", isVip));
        return true;
    }
}
