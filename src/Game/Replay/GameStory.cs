using static Game.Config.GameConstants;

namespace Game.Replay;

/// <summary>The replay of a fight that the server has worked out; it leads back to wherever the fight was started.</summary>
public sealed class GameStory(GameControl owner) : ModeState(GAME_STATE_STORY, owner)
{
    public override void ListenForEntry(GameLevel level) => MSG_GAMESTATE_GOTO_STORY.Listen(level.Scope, fight => level.GoTo(this, fight));

    public override void BindStateTransiform()
    {
        AddRequestedTransition(GAME_STATE_LEVEL);
        AddRequestedTransition(GAME_STATE_STARRY_BASE);
        AddRequestedTransition(GAME_STATE_MANOR);
    }

    protected override void Enter(object? parameter)
    {
        // A jump to another feature leaves the fight; its own way out says where it was started.
        MSG_GAMESTATE_TRANS_2_LEVEL.Listen(Scope, () => Request(GAME_STATE_LEVEL));
        MSG_GAMESTATE_GOTO_SLIME.Listen(Scope, _ => Request(GAME_STATE_LEVEL));
        MSG_GAMESTATE_TRANS_2_STARRY_BASE.Listen(Scope, visit => Request(GAME_STATE_STARRY_BASE, visit));
        MSG_GAMESTATE_GOTO_MANOR.Listen(Scope, visit => BehindCutScene(() => Request(GAME_STATE_MANOR, visit)));
        base.Enter(parameter);
    }
}
