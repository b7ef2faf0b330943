/*
 * Runs the loading sequence that subclasses fill in. Load shows their loading model, calls
 * StartLoading and waits until OnProgress has seen the end or the loader names a failed file.
 * Success calls OnTablesLoaded and opens the way to the next state; failure offers a repair, after
 * which Load runs again.
 */
using System.Collections;

namespace Game.Flow;

/// <summary>A state that waits for tables. When a file is damaged it says so and offers to repair it and try again.</summary>
public abstract class TableLoadingState(int id, int nextId, GameControl owner) : GameState(id, owner)
{
    private bool _loaded;
    private bool _reportedEnd;

    protected float Progress { get; private set; }

    public override void BindStateTransiform() => AddTransition(nextId, () => _loaded);

    protected override void Enter(object? parameter)
    {
        _loaded = false;
        Routine.Start(Load(), Scope);
    }

    protected abstract UILoadingModel CreateLoadingModel();

    protected abstract void StartLoading(Action<int, int> onProgress);

    protected abstract void OnTablesLoaded();

    private IEnumerator Load()
    {
        var loader = ConfigLoad.GetInstance();
        (Progress, _reportedEnd) = (0, false);
        LoadingScreen.Show(CreateLoadingModel());
        StartLoading(OnProgress);
        yield return Wait.Until(() => _reportedEnd || loader.Failure != null);

        // Failure is looked at first, so it counts even when the end was reported too. The state
        // then holds, as _loaded stays false.
        if (loader.Failure is { } file)
        {
            LoadingScreen.ShowFailure(file, () => Routine.Start(RepairAndLoad(), Scope));
            yield break;
        }

        Guard.Run(OnTablesLoaded);
        // Set last, so that the next state cannot begin before OnTablesLoaded has run.
        _loaded = true;
    }

    private IEnumerator RepairAndLoad()
    {
        var repair = new TaskOperation();
        Settings.MUST_DOWNLOAD = true;
        LoadingScreen.Show(new UILoadingModel(() => repair.Pass.progress, () => "Check Resources..."));
        yield return repair.Start();
        // Load resets progress and end flag itself, and a further failure offers the repair again.
        yield return Load();
    }

    private void OnProgress(int current, int max)
    {
        // The end sticks: with a max of 4, a count of 1 gives 0.25, 4 gives 1, and a late 3 still
        // gives 1. A report of 0 of 0 counts as the end, so nothing is divided by zero.
        _reportedEnd |= current >= max;
        Progress = _reportedEnd ? 1 : (float)current / max;
    }
}
