namespace Game.Battle;

/// <summary>Takes hits for its caster until its strength is spent; the last hit is taken whole.</summary>
public sealed class Shield : SkillProxy
{
    public Shield(Skill skill)
    {
        Begin(skill, skill.GetValue(VariableType.SHIELD_TIME));
        shieldValue = skill.skillManager.originSprite.HpMax * (OperationData)skill.GetValue(VariableType.SHIELD_PR);
        ShowOnCaster(((ShieldData)skill.skillData.subData).prefabName);
    }

    public OperationData shieldValue { get; private set; }

    public bool Check(OperationData damage)
    {
        var absorbs = shieldValue.GreaterThanZero;
        shieldValue -= damage;
        lifeEnd = !shieldValue.GreaterThanZero;
        return absorbs;
    }
}
