/*
 * Sends the arena's analytics events through SendEvent; a caller names only the marks that apply,
 * and the others go out as "0", so the event keeps the same six fields whatever happened.
 */
namespace Game.Core;

public static partial class BIEventHelper
{
    /// <summary>"1" marks what happened. Of a fight, "1" is a win and "2" a loss.</summary>
    public static void SendArenaEvent(
        string arena_main = "0",
        string arena_challenge = "0",
        string arena_weekly = "0",
        string arena_daily = "0",
        string arena_attack = "0",
        string arena_revenge = "0") => SendEvent(
        "Arena",
        ("arena_main", arena_main),
        ("arena_challenge", arena_challenge),
        ("arena_weekly", arena_weekly),
        ("arena_daily", arena_daily),
        ("arena_attack", arena_attack),
        ("arena_revenge", arena_revenge));

    /// <summary>
    /// Only the two counts vary here; refresh and refresh_time go out as constants.
    /// </summary>
    public static void SendArenaRefreshEvent(int stronger, int weaker) =>
        SendEvent("ArenaRefresh", ("refresh", "1"), ("refresh_time", "0"), ("stronger", $"{stronger}"), ("weaker", $"{weaker}"));
}
