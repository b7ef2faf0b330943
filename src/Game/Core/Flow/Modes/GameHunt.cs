/// <summary>The stronghold. Its feature fills in the scene hooks in a further part of this class.</summary>
public sealed partial class GameHunt(GameControl owner) : ModeState(GameConstants.GAME_STATE_HUNT, owner)
{
    public override void ListenForEntry(GameLevel level) =>
        MSG_GAMESTATE_TRANS_2_HUNT.Listen(level.Scope, tab => level.TransferTo(StateID, tab));

    public override void BindStateTransiform()
    {
        AddTransition(GameConstants.GAME_STATE_LEVEL, MSG_GAMESTATE_TRANS_2_LEVEL);
        AddTransition(GameConstants.GAME_STATE_LOGOUT, MSG_GAMESTATE_TRANS_2_LOGOUT);
    }

    protected override void Enter(object? parameter) => OpenScene((int)parameter!);

    protected override void Leave() => CloseScene();

    partial void OpenScene(int tab);

    partial void CloseScene();
}
