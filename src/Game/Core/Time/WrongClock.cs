namespace Game.Core;

/// <summary>
/// Tells a saved stamp that a wrong device clock has made, and that would otherwise hold everything up until that date. Such a stamp counts
/// as made now.
/// </summary>
public static class WrongClock
{
    // More than any change of time zone or summer time explains.
    internal const int ToleratedDays = 2;

    /// <summary>For what merely starts over, such as a research or a rest.</summary>
    /// <param name="stamp">A moment of the local clock that cannot lie in the future while the clock is right.</param>
    public static bool HasMade(long stamp) => stamp - TimeHelper.GetTimeStamp() > ToleratedDays * TimeHelper.SecondsPerDay;

    /// <summary>
    /// For what comes only once: whether it was begun by a clock that was ahead, or years behind at the very first start.
    /// </summary>
    public static bool HasBegun(long stamp) =>
        HasMade(stamp) || (stamp > 0 && TimeProxy.GetInstance().FirstPlayTimeStamp - stamp > ToleratedDays * TimeHelper.SecondsPerDay);

    /// <summary>For what shows itself once a day: whether it has done so today.</summary>
    public static bool IsOfToday(long stamp) => stamp >= TimeHelper.GetTimeStamp_Zero() && !HasMade(stamp);

    /// <summary>For what shows itself again after a full day.</summary>
    public static bool IsADayOld(long stamp) => TimeHelper.GetTimeStamp() - stamp >= TimeHelper.SecondsPerDay || HasMade(stamp);

    /// <summary>
    /// For what pays once it goes on. It does so on the next new day, so that a clock set to and fro pays no stretch of time twice.
    /// </summary>
    public static bool HoldsUp(long stamp) => HasMade(stamp) && !TimeProxy.GetInstance().IsRepeatedDay;
}
