/*
 * Registers the mine as a game state: a message heard within the level's scope enters it, and two
 * others lead out, to the level or to logout.
 */
using static Game.Config.GameConstants;

namespace Game.Modes.Mining;

/// <summary>The mine.</summary>
public sealed class GameMining(GameControl owner) : ModeState(GAME_STATE_MINING, owner)
{
    public override void ListenForEntry(GameLevel level) => MSG_GAMESTATE_TRANS_2_MINING.Listen(level.Scope, () => level.GoTo(this));

    public override void BindStateTransiform()
    {
        AddTransition(GAME_STATE_LEVEL, MSG_GAMESTATE_TRANS_2_LEVEL);
        AddTransition(GAME_STATE_LOGOUT, MSG_GAMESTATE_TRANS_2_LOGOUT);
    }
}
