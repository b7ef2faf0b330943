namespace Game.UI;

// Whatever a feature forgets to close at its end, or opens after it, would go on working on a record that nobody reads any more.
public sealed partial class UIManager
{
    private readonly List<UIBaseView> _followingTime = [];
    private IDisposable? _newDay;

    [GameStep(GamePhase.StartUp, 1)]
    private void FollowTime()
    {
        var user = SingletonManager.UserScope;
        user.EverySecond(LeaveEndedRuns);
        MSG_PAST_DAYS.Listen(user, _ => AwaitNewDay());
        MSG_PAST_SHARED_DAY.Listen(user, AwaitNewDay);
    }

    // The features take note of the new day first. Where both kinds of day begin together, the screens are filled once.
    private void AwaitNewDay()
    {
        _newDay?.Dispose();
        _newDay = SingletonManager.UserScope.After(TimeHelper.MillisecondsPerSecond, ShowNewDay);
    }

    private void LeaveEndedRuns() => ForEachOpen(static view => view.LeaveEndedRun());

    private void ShowNewDay()
    {
        LeaveEndedRuns();
        ForEachOpen(static view => view.ShowNewDay());
    }

    private void ForEachOpen(Action<UIBaseView> act)
    {
        _followingTime.Clear();
        _followingTime.AddRange(_active);
        foreach (var view in _followingTime)
        {
            if (view.UIPanelState == UIPanelState.Open)
            {
                Guard.Run(act, view, view);
            }
        }
    }
}
