namespace CommonUtils;

/// <summary>The time of the engine, and the digest of a text.</summary>
public static class GameUtils
{
    public static float GetTimer(bool ignoreTimeScale = false) => (float)(ignoreTimeScale ? Time.RealTime : Time.Now);

    public static string EncryptString(string text) => Game.Core.GameUtils.GetMd5Hash(text);
}
