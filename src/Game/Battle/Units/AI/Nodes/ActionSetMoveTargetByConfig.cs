using BehaviorTree;

namespace Game.Battle;

/// <summary>Makes the point that the spawner sent the monster to its next goal.</summary>
public sealed class ActionSetMoveTargetByConfig : ActionBase
{
    protected override ResultType DoAction() => SetMoveTarget((Owner as MonsterSprite)?.End);
}
