/*
 * Lets the rotation pick among the spirits' skills that the skill manager reports usable, and
 * casts at most one per call.
 */
using BehaviorTree;

namespace Game.Battle;

/// <summary>Uses the spirits' skills one at a time, in their rotation.</summary>
public sealed class ActionTeamMysticSkillDecision : ActionBase
{
    protected override ResultType DoAction()
    {
        var rotation = BattleHooks.GetInstance().SpiritSkills;
        if (!rotation.Valid || GameConstants.Debug_SKill || Owner.skillManager is not { } skills
            || skills.InSkillRelease_Pet() || skills.GetUsableIds_Pet() is not { Count: > 0 } usable)
        {
            return ResultType.Fail;
        }

        // The search starts at the skill cast last, so that one goes again while it is still
        // usable.
        if (rotation.Take(usable) is not { } id)
        {
            DebugLog.Error("技能系统说有某个灵宠技能可以放，但是灵宠技能列表里没有");
            return ResultType.Fail;
        }

        skills.UseSkillById(id);
        return ResultType.Success;
    }
}
