namespace Protocol;

public static class Leaderboards
{
    /// <summary>Far more than a screen shows, since a player learns their own rank only from being in the list.</summary>
    public const int ListedPlayers = 500;
}
