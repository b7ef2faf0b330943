/*
 * Gives each kind of aura its skill's data, its current level and its trigger check;
 * SkillAuraManager calls the two hooks, OnUpdate repeatedly and OnCleanUp when the aura ends.
 */
namespace Game.Battle;

/// <summary>An equipped aura skill at work.</summary>
public abstract class SkillAura(SkillData skillData)
{
    protected SkillData skillData { get; } = skillData;

    protected AuraData auraData { get; } = (AuraData)skillData.subData;

    protected int Level => SkillLevels.GetInstance().OfAura(skillData);

    public virtual void OnUpdate()
    {
    }

    public virtual void OnCleanUp()
    {
    }

    protected bool TriggerHolds() => SkillTriggerAnalyze.GetInstance().Check(skillData.triggerType, skillData.triggerData);
}
