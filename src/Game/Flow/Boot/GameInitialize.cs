using static Game.Core.BIEventEnum;

namespace Game.Flow;

/// <summary>After the login: loads the tables of the player's configuration tag.</summary>
public sealed class GameInitialize(GameControl owner)
    : TableLoadingState(GameConstants.GAME_STATE_INITIALIZE, GameConstants.GAME_STATE_CEREMONY, owner)
{
    private const float BarSeconds = 10;

    protected override void Enter(object? parameter)
    {
        BIEventHelper.SendStageOfEnterGameEvent(eStageOfEnterGame.ProgressBarStart);
        base.Enter(parameter);
    }

    protected override UILoadingModel CreateLoadingModel() => new(BarSeconds, () => "loading", null);

    protected override void StartLoading(Action<int, int> onProgress)
    {
        var tag = AccountSDKProxy.GetInstance().Config;
        ConfigLoad.GetInstance().Load([.. GameLoadCommonConfig.GetDependent(tag), tag], onProgress);
    }

    protected override void OnTablesLoaded() => LevelTableDataCenter.GetInstance().Init();

    protected override void Leave()
    {
        LoadingScreen.Hide();
        MSG_GAME_INITIALIZED.Post();
        GameSteps.GetInstance().Run(GamePhase.Initialized);
        BIEventHelper.SendStageOfEnterGameEvent(eStageOfEnterGame.ProgressBarEnd);
    }
}
