namespace Game.Battle;

/// <summary>An attribute bonus that is in force for as long as the proxy lives.</summary>
public sealed class Buff : SkillProxy
{
    private readonly BuffData _data;
    private readonly float _value;

    // The bonus is withdrawn where it was given, even when the other copy of the progress is played by then.
    private readonly SkillBuffSystem _provider = Battlefield.Systems.skillBuffSystem;

    public Buff(Skill skill)
    {
        _data = (BuffData)skill.skillData.subData;
        Begin(skill, skill.GetValue(VariableType.BUFF_TIME));
        _value = skill.GetValue(VariableType.BUFF_VALUE);
        ShowOnCaster(_data.prefabName);
        _provider.AddSkillBuff(skill.skillData, _data.marks, _value);
    }

    public override bool Update(float delta) => base.Update(delta) && !_data.ignoreTime;

    public override void Destroy()
    {
        _provider.RemoveSkillBuff(originSkill.skillData, _data.marks, _value);
        base.Destroy();
    }
}
