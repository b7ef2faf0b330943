namespace Game.Core;

public static partial class BIEventHelper
{
    /// <param name="openView">1 when the hundred-day rewards are looked at, 0 when one is collected.</param>
    /// <param name="day">The rewards collected so far.</param>
    public static void SendHundredDayAwardEvent(int openView, int day) =>
        SendEvent("Signin", ("Signin_open", openView), ("signin_day", day));
}
