/*
 * Shifts the server clock by an offset and moves the stored first-play timestamp, so that a tester
 * can reach another day without waiting. The dispatcher finds the methods by their Runs marks and
 * checks the count of words before it calls one. What a method prints becomes the command's
 * answer.
 */
using static Game.Debug.CommandType;

namespace Game.Debug;

// The game's clock and the player's first day.
internal static class ClockCommands
{
    private const int AlchemySeconds = 3600;

    private static ServerTimeManager Clock => ServerTimeManager.Instance;

    [Runs(GM时间)]
    private static void MoveClock(CommandRun run)
    {
        // Runs add up: from zero, 3600 and then 60 leave an offset of 3660.
        Clock.GMTimeOffset += run.Int(0);
        run.Print($"\n当前服务器时间{Clock.GetCurrentServerTimeStrWithUtc()} \n当前服务器时间星期{TimeHelper.GetWeek()} "
            + $"\n当前本地时间{Clock.GetCurrentServerTime_Local_StrWithUtc()} \nGM时间偏移{Clock.GetLastTime(Clock.GMTimeOffset)}");
    }

    [Runs(GM重置时间)]
    private static void ResetClock(CommandRun run) => Clock.GMTimeOffset = 0;

    [Runs(调整出生日)]
    private static void MoveFirstDay(CommandRun run)
    {
        var time = TimeProxy.GetInstance();
        var days = time.GetDaysFromFirstPlay();
        if (run.Count == 0)
        {
            run.Print($"现登录天数：{days}");
            return;
        }

        // Without a save there is no first day to move.
        if (run.Int(0) is var wanted && wanted != days && time.IsLoaded)
        {
            // A later first day means fewer days played: going from 5 days to 3 adds two days of
            // seconds, going from 5 to 8 subtracts three.
            time.FirstPlayTimeStamp += (days - (long)wanted) * TimeHelper.SecondsPerDay;
            run.Print($"原登录天数：{days}，调整为：{time.GetDaysFromFirstPlay()}");
        }
    }

    [Runs(炼金加速)]
    private static void HastenAlchemy(CommandRun run) => AlchemySystem.GetInstance().ReduceTimeByAds_GM(run.TryInt(0) ?? AlchemySeconds);
}
