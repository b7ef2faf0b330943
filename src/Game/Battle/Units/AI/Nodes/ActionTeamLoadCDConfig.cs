using BehaviorTree;

namespace Game.Battle;

/// <summary>Copies the pause between two decisions into the environment.</summary>
public sealed class ActionTeamLoadCDConfig : ActionBase
{
    protected override void OnEnter()
    {
        if (Tuning.TryGetFloatConfig("SkillTestingTime", out var seconds))
        {
            btBase.UpdateParameter(BTParameterDefine.TimeWaitting, seconds);
        }
    }

    protected override ResultType DoAction() => ResultType.Success;
}
