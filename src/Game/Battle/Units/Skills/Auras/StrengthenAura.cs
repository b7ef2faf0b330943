namespace Game.Battle;

/// <summary>Raises variables of one other skill while its trigger holds.</summary>
public sealed class StrengthenAura(SkillData row) : SkillAura(row)
{
    public float GetAruaValue(int skillId, VariableType variable) =>
        skillId == auraData.strengthenId && TriggerHolds() ? auraData.GetAruaValue(variable, Level).ToFloat() : 0;
}
