/*
 * Loads the tables of the player's tag and of the tags it builds on, through the sequence of the
 * base state. LoadAhead can begin with the same list during the login, before this state is
 * entered. Leaving hides the loading screen, then announces the game as initialized and runs that
 * phase's steps.
 */
using static Game.Core.BIEventEnum;

namespace Game.Flow;

/// <summary>After the login: loads the tables of the player's configuration tag.</summary>
public sealed class GameInitialize(GameControl owner)
    : TableLoadingState(GameConstants.GAME_STATE_INITIALIZE, GameConstants.GAME_STATE_CEREMONY, owner)
{
    private const float BarSeconds = 10;

    private static List<string> Tags
    {
        get
        {
            var tag = AccountSDKProxy.GetInstance().Config;
            // The player's own tag comes last: if c builds on b and b on a, the list is a, b, c.
            // The chain is read from a table, which must be loaded by then.
            return [.. GameLoadCommonConfig.GetDependent(tag), tag];
        }
    }

    /// <summary>Begins with the player's tables once the login has told whose they are.</summary>
    public static void LoadAhead() => ConfigLoad.GetInstance().LoadAhead(Tags);

    protected override void Enter(object? parameter)
    {
        BIEventHelper.SendStageOfEnterGameEvent(eStageOfEnterGame.ProgressBarStart);
        base.Enter(parameter);
    }

    /// <summary>
    /// The bar is given a duration here, not the counted Progress.
    /// </summary>
    protected override UILoadingModel CreateLoadingModel() => new(BarSeconds, () => "loading", null);

    protected override void StartLoading(Action<int, int> onProgress) => ConfigLoad.GetInstance().Load(Tags, onProgress);

    protected override void OnTablesLoaded() => LevelTableDataCenter.Init();

    protected override void Leave()
    {
        LoadingScreen.Hide();
        MSG_GAME_INITIALIZED.Post();
        GameSteps.GetInstance().Run(GamePhase.Initialized);
        BIEventHelper.SendStageOfEnterGameEvent(eStageOfEnterGame.ProgressBarEnd);
    }
}
