/*
 * Enters the hunt state with the tab that its message carries, and leaves it for the level or the
 * logout state when their messages come.
 */
using static Game.Config.GameConstants;

namespace Game.Modes.Stronghold;

/// <summary>The stronghold, entered with the tab to show.</summary>
public sealed class GameHunt(GameControl owner) : ModeState(GAME_STATE_HUNT, owner)
{
    public override void ListenForEntry(GameLevel level) => MSG_GAMESTATE_TRANS_2_HUNT.Listen(level.Scope, tab => level.GoTo(this, tab));

    public override void BindStateTransiform()
    {
        AddTransition(GAME_STATE_LEVEL, MSG_GAMESTATE_TRANS_2_LEVEL);
        AddTransition(GAME_STATE_LOGOUT, MSG_GAMESTATE_TRANS_2_LOGOUT);
    }
}
