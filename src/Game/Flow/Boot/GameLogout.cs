namespace Game.Flow;

/// <summary>Closes every view and the archive, resets every singleton and passes on to the login.</summary>
public sealed class GameLogout(GameControl owner) : GameState(GameConstants.GAME_STATE_LOGOUT, owner)
{
    public override void BindStateTransiform() => AddTransition(GameConstants.GAME_STATE_LOGIN, () => true);

    protected override void Enter(object? parameter)
    {
        MSG_SYSTEM_SLEEP.Post(false);

        // Views first: a reward pop-up pays what it still owes as it closes, and that must be saved.
        Guard.Run(UIManager.GetInstance().CloseAll);
        Guard.Run(RTSManager.GetInstance().ExitArchive);
        SingletonManager.ChangeUser();
    }
}
