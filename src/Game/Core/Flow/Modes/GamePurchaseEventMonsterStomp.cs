/// <summary>The stomp-defence game. Its feature fills in the scene hooks in a further part of this class.</summary>
public sealed partial class GamePurchaseEventMonsterStomp(GameControl owner)
    : ModeState(GameConstants.GAME_STATE_PURCHASE_EVENT_MONSTER_STOMP, owner)
{
    public override void ListenForEntry(GameLevel level) =>
        MSG_GAMESTATE_TRANS_2_MONSTER_STOMP.Listen(level.Scope, gameLevel => level.TransferTo(StateID, gameLevel));

    public override void BindStateTransiform()
    {
        // These transitions wait for TransferTo instead of a message, because the way back to the
        // level has to carry an entry parameter. Enter supplies the listeners that make the
        // requests.
        RegisterTransition(GameConstants.GAME_STATE_LOGOUT);
        RegisterTransition(GameConstants.GAME_STATE_LEVEL);
    }

    public override void Update(GameControl owner) => UpdateScene();

    protected override void Enter(object? parameter)
    {
        MSG_GAMESTATE_TRANS_2_LOGOUT.Listen(Scope, () => TransferTo(GameConstants.GAME_STATE_LOGOUT));
        MSG_GAMESTATE_TRANS_2_LEVEL.Listen(Scope, () => TransferTo(GameConstants.GAME_STATE_LEVEL, new MonsterStompContexts()));
        if (parameter is not int)
        {
            DebugLog.Error("The stomp game was entered without a level");
        }

        // Null or any other type becomes level 0, so the scene opens even after the error above; a
        // boxed 7 opens level 7. The hook therefore gets a number in every case.
        OpenScene(parameter as int? ?? 0);
    }

    protected override void Leave() => CloseScene();

    partial void OpenScene(int level);

    partial void UpdateScene();

    partial void CloseScene();
}
