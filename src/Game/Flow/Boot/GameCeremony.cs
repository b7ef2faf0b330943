namespace Game.Flow;

/// <summary>Prepares the rules that need tables but no archive, and plays the intro the first time.</summary>
public sealed class GameCeremony(GameControl owner) : GameState(GameConstants.GAME_STATE_CEREMONY, owner)
{
    private bool _introPlaying;

    public override void BindStateTransiform() => AddTransition(GameConstants.GAME_STATE_CHECKING, () => !_introPlaying);

    protected override void Enter(object? parameter)
    {
        GameSteps.GetInstance().Run(GamePhase.Ceremony);
        var views = UIManager.GetInstance();
        _introPlaying = !Player.GetInstance().GetVideoIsPlayed();
        if (_introPlaying)
        {
            MSG_VIDEO_PLAYED_DONE.Listen(Scope, () => _introPlaying = false);
            views.Close<UILoginView>();
            views.Open<UIVideoView>();
        }
    }
}
