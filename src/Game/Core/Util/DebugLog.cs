namespace Game.Core;

/// <summary>Log lines that are written only while <see cref="GameConstants.OUTPUT_PRODEBUG"/> is on.</summary>
public static class DebugLog
{
    public static void Error(string text)
    {
        if (GameConstants.OUTPUT_PRODEBUG)
        {
            Log.Error(text);
        }
    }
}
