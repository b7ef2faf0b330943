namespace Game.Core;

public static partial class BIEventHelper
{
    private static readonly string[] ArenaKeys =
        ["arena_main", "arena_challenge", "arena_weekly", "arena_daily", "arena_attack", "arena_revenge"];

    /// <summary>One key has the value and all others "0".</summary>
    public static void SendArenaEvent(string key, string value = "1") =>
        SendEvent("Arena", [.. ArenaKeys.Select(each => (each, each == key ? value : "0"))]);

    public static void SendArenaRefreshEvent(int stronger, int weaker) =>
        SendEvent("ArenaRefresh", ("refresh", "1"), ("refresh_time", "0"), ("stronger", $"{stronger}"), ("weaker", $"{weaker}"));
}
