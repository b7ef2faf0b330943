/*
 * Numbers the outcomes of clicks and plays; BIEventHelper sends these numbers, so changing one
 * changes the reported data.
 */
namespace Game.Core;

public static partial class BIEventEnum
{
    public enum eClickAdEntranceResult
    {
        StartPlayAd = 1,
        SendAwardWithAdFree = 2,
        AdNotLoaded = 3,
    }

    public enum ePlayAdResult
    {
        PlayCompleted = 1,
        NotComplete_PlayerActivelyExit = 2,
        AdFree = 3,
        NotPlay = 4,
    }
}
