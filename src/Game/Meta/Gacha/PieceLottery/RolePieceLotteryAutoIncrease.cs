namespace Game.Meta;

/// <summary>Gives the lottery's free draw back at local midnight. Free draws never pile up.</summary>
public static class RolePieceLotteryAutoIncrease
{
    private static RolePieceLotteryProxy Store => RolePieceLotteryProxy.GetInstance();

    private static long NextRefill => (TimeHelper.GetDayStamp(Store.GetLastAddFreeTime()) + 1L) * TimeHelper.SecondsPerDay;

    [GameStep(GamePhase.Logic, 11)]
    public static void Update()
    {
        var now = TimeHelper.GetTimeStamp();
        if (now < NextRefill && !WrongClock.HoldsUp(Store.GetLastAddFreeTime()))
        {
            return;
        }

        Store.SetLastAddFreeTime(now);
        if (!Store.HasFree())
        {
            Store.AddFree();
        }
    }

    /// <summary>The countdown to the next free draw; empty while one is held.</summary>
    public static string GetLeftTime()
    {
        var left = NextRefill - TimeHelper.GetTimeStamp();
        return Store.HasFree() || left <= 0 ? "" : TimeHelper.GetHaveHourTimeFormat((int)left);
    }
}
