namespace Game.Home;

/// <summary>
/// Spaces out the offers and posters that open unasked, so that a returning player meets their rewards and then the street instead of a
/// pile of windows. Each waits for its turn, in the order of arrival, and for a moment at which nothing else is going on.
/// </summary>
public sealed class Announcements : SingletonObject<Announcements>, IChangeUser
{
    public const int CalmSeconds = 20;
    public const int PauseSeconds = 3 * TimeHelper.SecondsPerMinute;

    private const int NewPlayerSeconds = 10 * TimeHelper.SecondsPerMinute;

    private readonly Queue<Action> _waiting = [];
    private float _secondsToWait = CalmSeconds;

    /// <summary>Whether anything may open unasked: not in a new player's first minutes, nor in a run that skips the story.</summary>
    public static bool MayInterrupt =>
        !StoryTeller.GetInstance().IsMuted && TimeHelper.GetTimeStamp() - TimeProxy.GetInstance().FirstPlayTimeStamp > NewPlayerSeconds;

    private static bool IsStreetClear =>
        UIManager.GetInstance() is { InTutorial: false, HasWaitingViews: false } views && views.IsAtMainViewScene()
        && views.PanelIsOpen<UITaskView>();

    /// <summary>
    /// The action decides only at its turn whether it is still due, and then opens its view and notes that it did. So one that never got
    /// its turn comes at the next login.
    /// </summary>
    public void Add(Action openIfDue)
    {
        if (!_waiting.Contains(openIfDue))
        {
            _waiting.Enqueue(openIfDue);
        }
    }

    public void ChangeUser()
    {
        _waiting.Clear();
        _secondsToWait = CalmSeconds;
    }

    [GameStep(GamePhase.LevelFrame, 50)]
    private void Update()
    {
        if (!IsStreetClear || !MayInterrupt)
        {
            _secondsToWait = Math.Max(_secondsToWait, CalmSeconds);
            return;
        }

        _secondsToWait -= Time.UnscaledDelta;
        if (_secondsToWait <= 0 && _waiting.TryDequeue(out var openIfDue))
        {
            Guard.Run(openIfDue, this);
            _secondsToWait = IsStreetClear ? 0 : PauseSeconds;
        }
    }
}
