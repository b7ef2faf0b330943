/*
 * Ties the sheep level message to the game's states: heard in the level state it enters this state
 * with the id, and heard here it closes the scene and opens it for the new id.
 */
using static Game.Config.GameConstants;

namespace Game.Events.Sheep;

/// <summary>The tile-matching game, entered with the id of its level. A logout is not heard here.</summary>
public sealed class GameSheep(GameControl owner) : ModeState(GAME_STATE_SHEEP, owner)
{
    public override void ListenForEntry(GameLevel level) => MSG_SHEEP_LEVEL_SELECT.Listen(level.Scope, id => level.GoTo(this, id));

    public override void BindStateTransiform() => AddTransition(GAME_STATE_LEVEL, MSG_GAMESTATE_TRANS_2_LEVEL);

    protected override void Enter(object? parameter)
    {
        // Base entry needs a level id; without one, only the listener and the music start.
        if (parameter is int)
        {
            base.Enter(parameter);
        }

        MSG_SHEEP_LEVEL_SELECT.Listen(Scope, OnSheepLevelSelect);
        SoundManager.GetInstance().PlayMusic("sheep");
    }

    private void OnSheepLevelSelect(int levelId)
    {
        Scene?.Close();
        Scene?.Open(levelId);
    }
}
