namespace Game.UI;

// Whatever a feature forgets to close at its end, or opens after it, would go on working on a record that nobody reads any more.
public sealed partial class UIManager
{
    private readonly List<UIBaseView> _aboutRuns = [];

    [GameStep(GamePhase.StartUp, 1)]
    private void WatchRuns() => SingletonManager.UserScope.EverySecond(LeaveEndedRuns);

    private void LeaveEndedRuns()
    {
        _aboutRuns.Clear();
        _aboutRuns.AddRange(_active);
        foreach (var view in _aboutRuns)
        {
            if (view.UIPanelState == UIPanelState.Open)
            {
                Guard.Run(static it => it.LeaveEndedRun(), view, view);
            }
        }
    }
}
