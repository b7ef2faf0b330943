namespace CommonUtils;

/// <summary>Bit states, engine timers and device-clock stamps.</summary>
public static class GameUtils
{
    /// <summary>True when the two share at least one bit.</summary>
    public static bool EqualState(long cur, long state) => (cur & state) != 0;

    public static float GetTimer(bool ignoreTimeScale = false) => (float)(ignoreTimeScale ? Time.RealTime : Time.Now);

    public static string EncryptString(string text) => Game.Core.GameUtils.GetMd5Hash(text);
}
