/// <summary>The star map. Its feature fills in the scene hooks in a further part of this class.</summary>
public sealed partial class GameStarryBase(GameControl owner) : ModeState(GameConstants.GAME_STATE_STARRY_BASE, owner)
{
    public override void ListenForEntry(GameLevel level) =>
        MSG_GAMESTATE_TRANS_2_STARRY_BASE.Listen(level.Scope, parameter => level.TransferTo(StateID, parameter));

    public override void BindStateTransiform()
    {
        AddTransition(GameConstants.GAME_STATE_LOGOUT, MSG_GAMESTATE_TRANS_2_LOGOUT);
        AddTransition(GameConstants.GAME_STATE_LEVEL, MSG_GAMESTATE_TRANS_2_LEVEL);
        // Runs after the two transitions above, so any way out added here comes behind logout and
        // level in priority.
        BindFightReplay();
    }

    public override void Update(GameControl owner) => UpdateScene();

    protected override void Enter(object? parameter)
    {
        // Cleared before the scene opens, so that the call cannot drop popups that the scene
        // itself caches.
        UIManager.GetInstance().ClearPopupCache();
        // A missing parameter or one of another type arrives as null instead of throwing, so the
        // hook has to cope with null.
        OpenScene(parameter as GameStarryBaseParameter);
    }

    protected override void Leave() => CloseScene();

    partial void BindFightReplay();

    partial void OpenScene(GameStarryBaseParameter? parameter);

    partial void UpdateScene();

    partial void CloseScene();
}
