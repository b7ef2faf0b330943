using static Game.Config.GameConstants;

namespace Game.Battle;

/// <summary>Walks one area through its stages: asleep, preparing, fighting, finished and asleep again until the level loops.</summary>
public abstract class LevelEntity
{
    private readonly StateMachine<LevelEntity> _stages = new(0);
    private bool _isPassed;
    private bool _isCalled;

    protected LevelEntity(Area area)
    {
        AreaData = area;
        var dormancy = AddStage(LEVEL_ARE_STAGE_DORMANCY);
        var prepare = AddStage(LEVEL_ARE_STAGE_PREPARE);
        var commences = AddStage(LEVEL_ARE_STAGE_COMMENCES);
        var finish = AddStage(LEVEL_ARE_STAGE_FINISH);
        dormancy.AddTransition(LEVEL_ARE_STAGE_PREPARE, () => _isCalled);
        dormancy.OnExit += (_, _) => _isCalled = _isPassed = false;

        // An area that is left while it prepares must not start its fight: nobody would be there to end it.
        prepare.AddTransition(LEVEL_ARE_STAGE_FINISH, () => _isPassed);
        prepare.AddTransition(LEVEL_ARE_STAGE_COMMENCES, PrepareStatusFinishCondition);
        commences.AddTransition(LEVEL_ARE_STAGE_FINISH, () => _isPassed);
        finish.AddTransition(LEVEL_ARE_STAGE_DORMANCY, () => true);
    }

    public Area AreaData { get; }

    /// <summary>Whether the area sleeps, so that nothing of it is left to wind up.</summary>
    public bool CanBeRelease => _stages.CurrentState?.StateID is null or LEVEL_ARE_STAGE_DORMANCY;

    /// <summary>Ends the area's run at its next step.</summary>
    public virtual void WillPass()
    {
        _isPassed = true;
        _isCalled = false;
    }

    /// <summary>Starts a run as soon as the area sleeps.</summary>
    public void WillReset() => _isCalled = true;

    public virtual void Update() => _stages.Update(this);

    public abstract void Release();

    /// <summary>Ends the run with one of the reasons that win or lose an area.</summary>
    public abstract void JudgeCheck(int judgement);

    protected abstract void MessageCenter(int levelStage, int stageCondition);

    protected abstract bool PrepareStatusFinishCondition();

    private State<LevelEntity> AddStage(int id)
    {
        var stage = new State<LevelEntity>(id)
        {
            OnEntry = (_, _) => ReportMessage(id, LEVEL_ARE_STAGE_CONDITION_ENTRY),
            OnUpdate = _ => ReportMessage(id, LEVEL_ARE_STAGE_CONDITION_UPDATE),
            OnExit = (_, _) => ReportMessage(id, LEVEL_ARE_STAGE_CONDITION_EXIT),
        };
        _stages.RegisterState(stage);
        return stage;
    }

    private void ReportMessage(int levelStage, int stageCondition)
    {
        try
        {
            MessageCenter(levelStage, stageCondition);
        }
        catch (Exception error)
        {
            Log.Exception(error, $"There are something wrong in MessageCenter[{error.Message}]");
        }
    }
}
