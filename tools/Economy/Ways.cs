namespace Economy;

/// <summary>The ways between the street and the modes.</summary>
public static class Ways
{
    private const double LongestWait = 10;

    /// <summary>Waits until the game has changed to a mode, or back.</summary>
    public static void Await(this HeadlessHost host, int gameState) =>
        host.RunUntil(() => GameControl.GetCurrentStateId() == gameState, LongestWait);

    public static void ReturnToStreet(this HeadlessHost host)
    {
        MSG_GAMESTATE_TRANS_2_LEVEL.Post();
        host.Await(GameConstants.GAME_STATE_LEVEL);
    }
}
