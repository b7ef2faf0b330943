using BehaviorTree;

namespace Game.Battle;

/// <summary>Waits for the seconds of the tuning value that its setting names; not at all when there is no such value.</summary>
public sealed class ActionTimeWaitting : ActionBase
{
    private float _time;

    // The frame's time is added so that the first tick counts for nothing.
    protected override void OnEnter()
    {
        Tuning.TryGetFloatConfig(Setting(BTParameterDefine.TimeWattingConfigStr)?.stringValue ?? "", out _time);
        _time += Time.Delta;
    }

    protected override ResultType DoAction()
    {
        _time -= Time.Delta;
        return _time > 0 ? ResultType.Running : ResultType.Success;
    }
}
