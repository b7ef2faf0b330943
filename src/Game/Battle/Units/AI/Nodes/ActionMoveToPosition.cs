using BehaviorTree;

namespace Game.Battle;

/// <summary>Walks to the point that an earlier node has set.</summary>
public sealed class ActionMoveToPosition : ActionBase
{
    private Vector2 _targetPos;

    protected override void OnEnter() => _targetPos = new Vector2(
        btBase.GetParameterValue(BTParameterDefine.MoveTargetPosX, 0f),
        btBase.GetParameterValue(BTParameterDefine.MoveTargetPosY, 0f));

    protected override ResultType DoAction() => WalkTo(_targetPos, staysInView: false);
}
