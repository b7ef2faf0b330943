namespace Game.Flow;

/// <summary>The gate between the intro and the archive load; it has nothing to hold the player back for.</summary>
public sealed class GameChecking(GameControl owner) : GameState(GameConstants.GAME_STATE_CHECKING, owner)
{
    public override void BindStateTransiform() => AddTransition(GameConstants.GAME_STATE_STORAGE, () => true);
}
