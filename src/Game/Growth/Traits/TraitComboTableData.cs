namespace Game.Growth;

/// <summary>One level of a combo: what it takes, and the attributes or the skill that it gives.</summary>
[Table("characteristic_combo")]
public sealed record TraitComboTableData(
    int ID, int GroupID, int ConditionNum, TraitComboTableData.ComboAffectType Type, int SkillID, float AttributeValue1)
{
    public enum ComboAffectType
    {
        Attribute = 1,
        Skill = 2,
    }
}
