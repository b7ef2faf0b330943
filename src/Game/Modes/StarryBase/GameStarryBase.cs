/*
 * Makes the star map a mode entered by posting one message, whose payload becomes the entry
 * parameter; other messages lead on to logout, a level or a story fight.
 */
using static Game.Config.GameConstants;

namespace Game.Modes.StarryBase;

/// <summary>The star map, entered with a <see cref="GameStarryBaseParameter"/>.</summary>
public sealed class GameStarryBase(GameControl owner) : ModeState(GAME_STATE_STARRY_BASE, owner)
{
    public override void ListenForEntry(GameLevel level) =>
        MSG_GAMESTATE_TRANS_2_STARRY_BASE.Listen(level.Scope, visit => level.GoTo(this, visit));

    public override void BindStateTransiform()
    {
        AddTransition(GAME_STATE_LOGOUT, MSG_GAMESTATE_TRANS_2_LOGOUT);
        AddTransition(GAME_STATE_LEVEL, MSG_GAMESTATE_TRANS_2_LEVEL);
        AddRequestedTransition(GAME_STATE_STORY);
    }

    protected override void Enter(object? parameter)
    {
        // Registered before base.Enter, so a story request posted during entry is already heard.
        MSG_GAMESTATE_GOTO_STORY.Listen(Scope, fight => Request(GAME_STATE_STORY, fight));
        UIManager.GetInstance().ClearPopupCache();
        base.Enter(parameter);
    }
}
