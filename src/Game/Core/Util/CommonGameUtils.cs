/*
 * Offers stateless helpers that test and change bit masks and read the engine and device clocks,
 * with hashing handed on to the other GameUtils class in Game.Core.
 */
namespace CommonUtils;

/// <summary>Bit states, engine timers and device-clock stamps.</summary>
public static class GameUtils
{
    /// <summary>True when the two share at least one bit.</summary>
    public static bool EqualState(long cur, long state) => (cur & state) != 0;

    /// <summary>
    /// Needs a shared bit with each entry, not just one of them: 6 against {2, 4} is true, 6
    /// against {2, 1} is false. An empty array gives true.
    /// </summary>
    public static bool EqualState(int cur, int[] states) => Array.TrueForAll(states, state => EqualState(cur, state));

    public static long AddState(long cur, long state) => cur | state;

    public static int ClearState(int cur, int state) => cur & ~state;

    public static float GetTimer(bool ignoreTimeScale = false) => (float)(ignoreTimeScale ? Time.RealTime : Time.Now);

    public static int GetMillisecond(bool ignoreTimeScale = false) => (int)(GetTimer(ignoreTimeScale) * TimeHelper.MillisecondsPerSecond);

    public static float GetDeltaTime() => Time.Delta;

    public static double GetTimeStampMillsecond() => (DeviceClock.UtcNow - DateTime.UnixEpoch).TotalMilliseconds;

    public static double GetTimeStampSecond() => ServerTimeManager.LocalUnixNano;

    /// <summary>"01:03:09"; whole days are dropped.</summary>
    public static string SecondToTimer(int seconds) => TimeSpan.FromSeconds(seconds).ToString(@"hh\:mm\:ss");

    public static DateTime GetDateOfNow() => DeviceClock.UtcNow;

    /// <summary>
    /// The result is an MD5 digest of 32 hexadecimal digits, so the text cannot be decrypted from
    /// it.
    /// </summary>
    public static string EncryptString(string text) => Game.Core.GameUtils.GetMd5Hash(text);
}
