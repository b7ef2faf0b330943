/*
 * Ties the fishing state to its messages: one lets a level enter it, one leads to logout, and two
 * others, heard from Enter on, both ask for the requested transition to the level that
 * BindStateTransiform adds.
 */
using static Game.Config.GameConstants;

namespace Game.Modes.Fishing;

/// <summary>The fishing pond. Whoever sends the player here has let the cut scene down already.</summary>
public sealed class GameFishing(GameControl owner) : ModeState(GAME_STATE_FISHING, owner)
{
    public override void ListenForEntry(GameLevel level) => MSG_GAMESTATE_GOTO_FISHING.Listen(level.Scope, () => level.GoTo(this));

    public override void BindStateTransiform()
    {
        AddRequestedTransition(GAME_STATE_LEVEL);
        AddTransition(GAME_STATE_LOGOUT, MSG_GAMESTATE_TRANS_2_LOGOUT);
    }

    protected override void Enter(object? parameter)
    {
        MSG_GAMESTATE_GOTO_SLIME.Listen(Scope, _ => Request(GAME_STATE_LEVEL));
        MSG_GAMESTATE_TRANS_2_LEVEL.Listen(Scope, () => Request(GAME_STATE_LEVEL));
        base.Enter(parameter);
    }
}
