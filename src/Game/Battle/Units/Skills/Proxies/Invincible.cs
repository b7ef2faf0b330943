namespace Game.Battle;

/// <summary>Takes a number of hits for its caster, however hard they are.</summary>
public sealed class Invincible : SkillProxy
{
    private int _count;

    public Invincible(Skill skill)
    {
        Begin(skill, skill.GetValue(VariableType.INVINCIBLE_TIME));
        _count = (int)skill.GetValue(VariableType.INVINCIBLE_COUNT);
        ShowOnCaster(((InvincibleData)skill.skillData.subData).prefabName);
    }

    public bool Check()
    {
        lifeEnd = _count <= 1;
        return _count-- >= 1;
    }
}
