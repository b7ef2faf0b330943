using BehaviorTree;

namespace Game.Battle;

/// <summary>Succeeds, and notes it in MoveMode, when the level has told the unit to stand still.</summary>
public sealed class ActionTeamSetMoveMode : ActionBase
{
    protected override ResultType DoAction()
    {
        if (!Owner.AIBlackBoard.TryGetCanMove(out var canMove) || canMove)
        {
            return ResultType.Fail;
        }

        btBase.UpdateParameter(BTParameterDefine.MoveMode, (int)TeamMoveMode.CantMove);
        return ResultType.Success;
    }
}
