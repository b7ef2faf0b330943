/// <summary>The tile-matching game. Its feature fills in the scene hooks in a further part of this class.</summary>
public sealed partial class GameSheep(GameControl owner) : ModeState(GameConstants.GAME_STATE_SHEEP, owner)
{
    public override void ListenForEntry(GameLevel level) =>
        MSG_SHEEP_LEVEL_SELECT.Listen(level.Scope, levelId => level.TransferTo(StateID, levelId));

    public override void BindStateTransiform() => AddTransition(GameConstants.GAME_STATE_LEVEL, MSG_GAMESTATE_TRANS_2_LEVEL);

    public override void Update(GameControl owner) => UpdateScene();

    protected override void Enter(object? parameter)
    {
        // Without a level no scene opens, yet the listener and the music below still start, so a
        // level can be chosen afterwards.
        if (parameter is int levelId)
        {
            OpenScene(levelId);
        }

        // The message that led here from the level now changes the level inside this state.
        MSG_SHEEP_LEVEL_SELECT.Listen(Scope, OnSheepLevelSelect);
        SoundManager.GetInstance().PlayMusic("sheep");
    }

    protected override void Leave()
    {
        CloseScene();
        UIManager.GetInstance().Close("UISheepMainView");
    }

    private void OnSheepLevelSelect(int levelId)
    {
        // The old scene closes before the next one opens. The state itself is not left, so Enter
        // does not run again.
        CloseScene();
        OpenScene(levelId);
    }

    partial void OpenScene(int levelId);

    partial void UpdateScene();

    partial void CloseScene();
}
