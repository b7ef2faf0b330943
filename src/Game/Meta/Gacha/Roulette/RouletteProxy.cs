/*
 * Keeps the turn count together with the played day it belongs to, so a count from another day
 * reads as 0 without a reset.
 */
namespace Game.Meta;

/// <summary>Counts the turns of the daily wheel.</summary>
public sealed class RouletteProxy : ArchiveStore<RouletteProxy, RTSRouletteData>
{
    public int GetNumberOfTurnsInToday => Data.LastTurnedBirthday == Today ? Data.TimesOfTurnsInToday : 0;

    private static int Today => TimeProxy.GetInstance().GetPlayedDays();

    public void AddTurnTimes(int times)
    {
        // Must run before the day is stamped below, or yesterday's count would pass for today's.
        Data.TimesOfTurnsInToday = GetNumberOfTurnsInToday + times;
        Data.TotleNumberOfTurns += times;
        Data.LastTurnedBirthday = Today;
    }
}
