namespace Game.Growth;

/// <summary>What grows back over time: so much for each interval since a saved stamp, up to a cap.</summary>
public static class Refill
{
    /// <summary>How much has grown back, or would have if there were room. Whoever grants it sets the stamp anew.</summary>
    /// <param name="interval">In seconds; 0 when nothing grows back.</param>
    /// <param name="room">What is missing to the cap.</param>
    public static long Grown(long stamp, long interval, long room, int perInterval = 1) =>
        room <= 0 || interval <= 0 ? 0 : Math.Min(room, Waited(stamp, interval) * perInterval / interval);

    public static long SecondsToNext(long stamp, long interval) => Math.Max(0, interval - Waited(stamp, interval));

    /// <summary>The seconds since the stamp. One that a wrong clock has made is an interval old, so that the next grant mends it.</summary>
    public static long Waited(long stamp, long interval) =>
        WrongClock.HoldsUp(stamp) ? interval : Math.Max(0, TimeHelper.GetTimeStamp() - stamp);
}
