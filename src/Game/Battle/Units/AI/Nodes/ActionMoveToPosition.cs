using BehaviorTree;

namespace Game.Battle;

/// <summary>Walks to the point that an earlier node has set.</summary>
public sealed class ActionMoveToPosition : ActionBase
{
    private Vector2 _targetPos;

    protected override void OnEnter() => _targetPos = new Vector2(
        btBase.GetParameter(BTParameterDefine.MoveTargetPosX)?.floatValue ?? 0,
        btBase.GetParameter(BTParameterDefine.MoveTargetPosY)?.floatValue ?? 0);

    protected override ResultType DoAction() => WalkTo(_targetPos, staysInView: false);
}
