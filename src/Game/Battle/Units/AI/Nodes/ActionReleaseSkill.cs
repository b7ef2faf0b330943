using BehaviorTree;

namespace Game.Battle;

/// <summary>Uses the skill that a decision or the player's tap has left in ToReleaseID.</summary>
public sealed class ActionReleaseSkill : ActionBase
{
    protected override ResultType DoAction()
    {
        var id = ToReleaseID;
        if (id < 1)
        {
            DebugLog.Error("释放技能时技能ID非法");
        }

        ToReleaseID = NoSkill;
        if (GameConstants.Debug_SKill)
        {
            return ResultType.Fail;
        }

        // Since the tap it may have been used or taken off.
        if (Owner.skillManager is not { } skills || skills.GetSkill(id) is { IsUsable: false })
        {
            return ResultType.Fail;
        }

        skills.UseSkillById(id);
        return ResultType.Success;
    }
}
