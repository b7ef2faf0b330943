namespace Game.Battle;

/// <summary>The skill to describe, and the set of props whose level and copies count.</summary>
public sealed class UICommonSkillTipsModel(int skillId, PropGrowthSystem propGrowthSystem) : UIModel
{
    public int skillId { get; } = skillId;

    public PropGrowthSystem propGrowthSystem { get; } = propGrowthSystem;
}
