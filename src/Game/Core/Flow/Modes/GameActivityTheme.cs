/// <summary>
/// A themed activity with its own copy of the progress. Its feature fills in the scene hooks in a further part of this class.
/// </summary>
public sealed partial class GameActivityTheme(GameControl owner) : ModeState(GameConstants.GAME_STATE_ACTIVITY_THEME, owner)
{
    public override void ListenForEntry(GameLevel level) =>
        MSG_GAMESTATE_TRANS_2_ACTIVITY_THEME.Listen(level.Scope, themeId => level.TransferTo(StateID, themeId));

    public override void BindStateTransiform()
    {
        AddTransition(GameConstants.GAME_STATE_LOGOUT, MSG_GAMESTATE_TRANS_2_LOGOUT);
        AddTransition(GameConstants.GAME_STATE_LEVEL, MSG_GAMESTATE_TRANS_2_LEVEL);
    }

    public override void Update(GameControl owner) => UpdateScene();

    protected override void Enter(object? parameter)
    {
        OpenScene((int)parameter!);
        MSG_MAIN_GAME_STATUS_CHANGED.Post(true);
    }

    protected override void Leave()
    {
        MSG_MAIN_GAME_STATUS_CHANGED.Post(false);
        CloseScene();
        GameLevel.CloseView();
    }

    partial void OpenScene(int themeId);

    partial void UpdateScene();

    partial void CloseScene();
}
