using BehaviorTree;

namespace Game.Battle;

/// <summary>Uses every parallel skill that is ready; fails when there is none.</summary>
public sealed class ActionTeamParallelSkillDecision : ActionBase
{
    protected override ResultType DoAction()
    {
        var ids = UsableSkills(ReleaseType.PARALLEL);
        if (GameConstants.Debug_SKill)
        {
            return ResultType.Fail;
        }

        foreach (var id in ids)
        {
            Owner.skillManager?.UseSkillById(id);
        }

        return ResultOf(ids.Count > 0);
    }
}
