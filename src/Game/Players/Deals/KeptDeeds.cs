namespace Game.Players;

/// <summary>Reaches every <see cref="KeptDeed{T}"/> when a player arrives on the street, and when they have logged out.</summary>
internal sealed class KeptDeeds : SingletonObject<KeptDeeds>, IChangeUser
{
    public Signal Resumed { get; } = new();

    public Signal Forgotten { get; } = new();

    public void ChangeUser() => Forgotten.Raise();

    [GameStep(GamePhase.LevelEntered, 28)]
    public void Resume() => Resumed.Raise();
}
