/*
 * Runs the stomp game as a mode of the program. A message heard in the main level enters it with a
 * level number, and while it is on, messages lead to logout or back to the main level. The way
 * back carries a MonsterStompContexts, by which ReopenScreens knows that the event's screens have
 * to open again.
 */
using static Game.Config.GameConstants;

namespace Game.Events.Stomp;

/// <summary>The stomp-defence game, entered with the number of its level.</summary>
public sealed class GamePurchaseEventMonsterStomp(GameControl owner) : ModeState(GAME_STATE_PURCHASE_EVENT_MONSTER_STOMP, owner)
{
    public override void ListenForEntry(GameLevel level) =>
        MSG_GAMESTATE_TRANS_2_MONSTER_STOMP.Listen(level.Scope, number => level.GoTo(this, number));

    public override void BindStateTransiform()
    {
        RegisterTransition(GAME_STATE_LOGOUT);
        RegisterTransition(GAME_STATE_LEVEL);
    }

    protected override void Enter(object? parameter)
    {
        MSG_GAMESTATE_TRANS_2_LOGOUT.Listen(Scope, () => TransferTo(GAME_STATE_LOGOUT));
        MSG_GAMESTATE_TRANS_2_LEVEL.Listen(Scope, () => TransferTo(GAME_STATE_LEVEL, new MonsterStompContexts()));
        if (parameter is not int)
        {
            DebugLog.Error("The stomp game was entered without a level");
        }

        // Passes on an int in every case, 0 when none was given, since the store's Open casts its
        // parameter to int.
        base.Enter(parameter as int? ?? 0);
    }

    [GameStep(GamePhase.LevelEntered, 10, 1)]
    private static void ReopenScreens()
    {
        if (GameControl.State<GameLevel>().Contexts is MonsterStompContexts && MonsterStompEvent.Current.IsRunning)
        {
            UIManager.GetInstance().Open<UIMonsterStompMainView>();
            UIManager.GetInstance().Open<UIMonsterStompSelectView>();
        }
    }
}
