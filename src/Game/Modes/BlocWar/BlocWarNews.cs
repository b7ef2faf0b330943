namespace Game.Modes.BlocWar;

/// <summary>Lets the world news name the player's faction.</summary>
public static class BlocWarNews
{
    private const int FirstFaction = 1;

    [GameStep(GamePhase.Start, 27, 1)]
    internal static void Register() => BroadcastNewsProxy.GetInstance().FactionName = static () =>
        (Rows<GroupTable>.Find(BlocWarProxy.GetInstance().Data.GroupID) ?? Rows<GroupTable>.Get(FirstFaction)).Name;
}
