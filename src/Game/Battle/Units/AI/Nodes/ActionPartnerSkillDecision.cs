using BehaviorTree;

namespace Game.Battle;

/// <summary>Chooses the first ready skill in the order of the unit's row.</summary>
public sealed class ActionPartnerSkillDecision : ActionBase
{
    protected override ResultType DoAction()
    {
        ToReleaseID = UsableSkills(ReleaseType.SEQUENTIAL) is [var first, ..] ? first : NoSkill;
        return ResultType.Success;
    }
}
