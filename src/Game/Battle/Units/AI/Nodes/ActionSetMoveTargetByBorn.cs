using BehaviorTree;

namespace Game.Battle;

/// <summary>Makes the point that the monster came from its next goal.</summary>
public sealed class ActionSetMoveTargetByBorn : ActionBase
{
    protected override ResultType DoAction() => SetMoveTarget((Owner as MonsterSprite)?.Begin);
}
