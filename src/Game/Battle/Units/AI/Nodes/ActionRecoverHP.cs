using BehaviorTree;

namespace Game.Battle;

/// <summary>Gives the unit one helping of its HP recovery.</summary>
public sealed class ActionRecoverHP : ActionBase
{
    protected override ResultType DoAction()
    {
        if (Owner.SpriteProperties.ContainsProperty(GameConstants.COMBAT_ATTRIBUTE_HP_RECOVERY_SPEED))
        {
            Owner.Heal(Owner.SpriteProperties[GameConstants.COMBAT_ATTRIBUTE_HP_RECOVERY_SPEED]);
        }

        return ResultType.Success;
    }
}
