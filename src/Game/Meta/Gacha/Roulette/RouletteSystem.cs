namespace Game.Meta;

/// <summary>The daily wheel: the first turn of a day is free, each further one costs a video and is followed by a rest.</summary>
public sealed class RouletteSystem : SingletonObject<RouletteSystem>
{
    public const int AdID = 102;

    private const int RestConfig = 7;
    private const int TurnsConfig = 8;

    private IDisposable? _countdown;

    public static int MaxTurnTimesInOneDay => BaseConfig.Int(TurnsConfig, fallback: 5);

    public static int CDTimeForTurn => BaseConfig.Int(RestConfig, fallback: 300);

    /// <summary>The seconds until the next turn; 0 when there is no rest.</summary>
    public int RestLeft => IsFreeReolette() || GetRemainingCount() == 0 || WrongClock.HasMade(Store.Data.LastTurnedTimeStamp)
        ? 0
        : (int)Math.Max(0, Store.Data.LastTurnedTimeStamp + CDTimeForTurn - TimeHelper.GetTimeStamp());

    private static RouletteProxy Store => RouletteProxy.GetInstance();

    [GameStep(GamePhase.StartUp, 10)]
    public void Init()
    {
        StartCountdown();
        MSG_PAST_DAYS.Listen(SingletonManager.UserScope, _ => StartCountdown());
    }

    public int GetRemainingCount() => Math.Max(0, MaxTurnTimesInOneDay - Store.GetNumberOfTurnsInToday);

    public bool IsFreeReolette() => Store.GetNumberOfTurnsInToday == 0;

    public bool InCDing() => RestLeft > 0;

    public bool EnableTurn() => GetRemainingCount() > 0 && !InCDing()
        && (IsFreeReolette() || AdSystem.GetInstance().AdIsReady(AdID));

    /// <summary>Counts a turn and answers its slot, which stays owed until <see cref="PayOut"/>.</summary>
    public int TurnRoulette(float rotationTime)
    {
        PayOut();
        var slots = Rows<RouletteTableData>.All;
        Store.Data.UnpaidSlot = WeightedDraw.Index(slots, slot => slot.weight) is >= 0 and var drawn ? slots[drawn].index : 1;
        Store.Data.LastTurnedTimeStamp = IsFreeReolette() ? 0 : TimeHelper.GetTimeStamp() + (int)rotationTime;
        Store.AddTurnTimes(1);
        SingletonManager.UserScope.After(TimeHelper.ConvertFloatToLongForMillisecond(rotationTime), StartCountdown);
        return Store.Data.UnpaidSlot;
    }

    /// <summary>Grants the prize of the last turn, once; also at login, for a game that was closed in the middle of a spin.</summary>
    [GameStep(GamePhase.StartUp, 53, 1)]
    public void PayOut()
    {
        if (Rows<RouletteTableData>.Find(Store.Data.UnpaidSlot) is { } slot)
        {
            Store.Data.UnpaidSlot = 0;
            BIEventHelper.SendRouletteMsg(slot.awardID, slot.awardNum);
            DropSystemHelper.GrantByID(slot.awardID, slot.awardNum, CurrencyObtainPass.转盘);
        }
    }

    private void StartCountdown()
    {
        _countdown?.Dispose();
        if (InCDing())
        {
            _countdown = SingletonManager.UserScope.CountDown(RestLeft, MSG_Roulette_TIMER.Post);
        }
        else
        {
            MSG_Roulette_TIMER.Post(0);
        }
    }
}
