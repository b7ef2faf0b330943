/*
 * Each entry starts a fresh TaskOperation as a routine. Update and the loading screen both read
 * the progress of its current pass, and the state ends when the routine is done.
 */
namespace Game.Flow;

/// <summary>Runs the hot update of changed data files behind the loading screen.</summary>
public sealed class GameInitAsset(GameControl owner) : GameState(GameConstants.GAME_STATE_INIT_ASSET, owner)
{
    private TaskOperation _operation = new();
    private Routine? _update;

    /// <summary>
    /// Before the first entry there is no routine, which counts as not done.
    /// </summary>
    public override void BindStateTransiform() => AddTransition(GameConstants.GAME_STATE_LOAD_COMMON_CONFIG, () => _update?.IsDone == true);

    public override void Update(GameControl owner) => MSG_UI_LOADING_PROGRESS_VALUE.Post(_operation.Pass.progress);

    protected override void Enter(object? parameter)
    {
        _operation = new TaskOperation();
        _update = Routine.Start(_operation.Start(), Scope);
        LoadingScreen.Show(new UILoadingModel(() => _operation.Pass.progress, Describe));
    }

    private string Describe()
    {
        var pass = _operation.Pass;
        // Without a total size only a percentage can be shown, 0.25 as 25 with two decimals; a
        // progress of exactly 0 still reads as checking.
        if (pass.TotalNeedDownloadSize == 0)
        {
            return pass.progress == 0 ? "Check Resources..." : $"downloading:{pass.progress:P2}";
        }

        var done = UIHelper.ConvertBytesToHumanReadable(pass.DownloadedSizeForShow);
        return $"downloading:{pass.progress:P2} {done}/{UIHelper.ConvertBytesToHumanReadable(pass.TotalNeedDownloadSize)}";
    }
}
