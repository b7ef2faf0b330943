namespace Game.Growth;

/// <summary>Tells a stamp that a wrong device clock has made, and that would otherwise hold a timer up for months.</summary>
public static class WrongClock
{
    // More than any change of time zone or summer time explains.
    private const long ToleratedSeconds = 2 * TimeHelper.SecondsPerDay;

    /// <param name="stamp">A moment that cannot lie in the future while the clock is right.</param>
    public static bool HasMade(long stamp) => stamp - TimeHelper.GetTimeStamp() > ToleratedSeconds;
}
