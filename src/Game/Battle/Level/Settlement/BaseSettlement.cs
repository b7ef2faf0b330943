namespace Game.Battle;

/// <summary>Shows and books the outcome of a level in the way of its type, then tells the level system to go on.</summary>
/// <remarks>Book in the frame of the judgement and show afterwards: the game may be closed during the show.</remarks>
public abstract class BaseSettlement
{
    private DelExecutionFinished? _onFinished;
    private LevelTableData? _nextLevel;
    private bool _isComplete;
    private int _begunFor;

    /// <summary>Receives the level to play next, or null for the way back to the main line.</summary>
    public delegate void DelExecutionFinished(LevelTableData? next);

    protected Episode Episode { get; private set; } = null!;

    protected LevelTableData Level => Episode.CurrentLTD;

    /// <summary>Owns the settlement's listeners and timers.</summary>
    protected Scope Scope { get; } = new();

    /// <summary>Whether the fight freezes behind the show of a win.</summary>
    protected virtual bool PausesOnSuccess => false;

    protected virtual bool PausesOnFail => false;

    /// <summary>The war or season that is on now, if the fight counts for one. A fight that outlasts its own is booked nowhere.</summary>
    protected virtual int Period => 0;

    /// <summary>Runs when the level begins.</summary>
    public virtual void Init(Episode episode) => (Episode, _begunFor) = (episode, Period);

    public void Execute(int judgement, DelExecutionFinished onFinished, LevelTableData? nltd)
    {
        _onFinished = onFinished;
        _nextLevel = nltd;
        if (_begunFor != Period)
        {
            UICommonTools.ShowTips("活动结束提示文本");
            Done();
            return;
        }

        switch (LevelJudge.Of(judgement))
        {
            case GameConstants.LEVEL_ARE_JUDGE_FAIL:
                Episode.Pause = PausesOnFail;
                OnEpisodeFail();
                break;
            case GameConstants.LEVEL_ARE_JUDGE_SUCCESS:
                Episode.Pause = PausesOnSuccess;
                OnEpisodeSuccesss();
                break;
        }
    }

    /// <summary>Reports a finished settlement, from the start of a frame, where the level can safely be replaced.</summary>
    public void Update()
    {
        if (_isComplete)
        {
            _isComplete = false;
            _onFinished?.Invoke(_nextLevel);
        }
    }

    public virtual void Release()
    {
        Scope.Dispose();
        _onFinished = null;
    }

    protected abstract void OnEpisodeSuccesss();

    protected abstract void OnEpisodeFail();

    protected void Done()
    {
        Episode.Pause = false;
        _isComplete = true;
    }
}
