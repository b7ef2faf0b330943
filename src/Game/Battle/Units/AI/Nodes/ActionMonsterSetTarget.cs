using BehaviorTree;

namespace Game.Battle;

/// <summary>Makes the fighting role the unit's target; fails when there is none.</summary>
public sealed class ActionMonsterSetTarget : ActionBase
{
    protected override ResultType DoAction()
    {
        if (Battlefield.Role is not { } role)
        {
            return ResultType.Fail;
        }

        btBase.UpdateParameter(BTParameterDefine.MoveTargetID, role.SpriteID);
        return ResultType.Success;
    }
}
