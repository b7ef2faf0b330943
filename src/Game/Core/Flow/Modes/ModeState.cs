/// <summary>A state that replaces the main level while the player is inside a feature with a scene of its own.</summary>
public abstract class ModeState(int id, GameControl owner) : GameState(id, owner)
{
    /// <summary>Listens, in the scope of the main level, for the messages that lead here, and transfers the level on them.</summary>
    public abstract void ListenForEntry(GameLevel level);
}
