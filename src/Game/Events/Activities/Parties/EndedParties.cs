namespace Game.Events.Activities;

public static class EndedParties
{
    /// <summary>Forgets the parties that ended while the player was away, once the calendar has placed all that still run.</summary>
    [GameStep(GamePhase.StartUp, 14, 6)]
    public static void Clear()
    {
        ActivityCrazyPartyProxy.GetInstance().ClearEnded();
        ActivityCopyPartyProxy.GetInstance().ClearEnded();
        ActivityFishPartyProxy.GetInstance().ClearEnded();
    }
}
