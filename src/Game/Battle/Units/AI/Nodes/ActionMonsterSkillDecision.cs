using BehaviorTree;

namespace Game.Battle;

/// <summary>Chooses any one of the ready skills; fails when there is none.</summary>
public sealed class ActionMonsterSkillDecision : ActionBase
{
    protected override ResultType DoAction()
    {
        var ids = UsableSkills(ReleaseType.SEQUENTIAL);
        ToReleaseID = ids.Count > 0 ? Rng.Pick(ids) : NoSkill;
        return ResultOf(ids.Count > 0);
    }
}
