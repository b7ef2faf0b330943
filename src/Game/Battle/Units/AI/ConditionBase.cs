using BehaviorTree;

namespace Game.Battle;

/// <summary>A question that a unit's tree asks about the unit.</summary>
public abstract class ConditionBase : NodeCondition, IDemoBTNode
{
    protected BaseSprite Owner { get; private set; } = null!;

    public void SetBtBase(BTBase btBase) => Owner = btBase.Owner;
}
