namespace Game.Events.Stomp;

/// <summary>Tells the main level that the player comes back from the stomp game, whose screens then reopen.</summary>
public sealed class MonsterStompContexts;
