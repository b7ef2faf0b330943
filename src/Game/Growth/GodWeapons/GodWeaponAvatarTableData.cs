/*
 * Maps one row of the skin table, and turns its raw columns into the attribute marks and the price
 * that the other classes work with.
 */
namespace Game.Growth;

/// <summary>What a skin gives at one star, and what reaching that star costs; star 0 unlocks it.</summary>
[Table("godweapon_starup")]
public sealed record GodWeaponAvatarTableData(
    int id,
    [Field("Group")] int godWeaponID,
    [Field("Star")] int starNum,
    [Field("Name")] string nameKey,
    [Field("Icon")] string iconName,
    [Field("Effect")] string effectName,
    string AttributeParameters,
    [Field("AttributeGrowth")] float attributeValue,
    string AttributeParameters1,
    [Field("AttributeGrowth1")] float attributeValue_hide,
    [Field("Skill_Sp")] int skillID_extend,
    [Field("SkillIcon")] string skillIcon_extend,
    [Field("Skill_Normal")] int[] skillID_normalAttack,
    [Field("Cost_Item")] int materialID_starUp,
    [Field("Cost_Num")] int materialNum_starUp)
{
    public AttributeParametersMark attributeParametersMark => AttributeParametersMark.First(AttributeParameters);

    /// <summary>
    /// Belongs to attributeValue_hide; GodWeaponSystem contributes both this and the first bonus.
    /// </summary>
    public AttributeParametersMark attributeParametersMark_hide => AttributeParametersMark.First(AttributeParameters1);

    /// <summary>
    /// Paid to arrive at this row's star: an owner at star 1 pays the price in row 2.
    /// </summary>
    public GearMaterial Price => new(materialID_starUp, materialNum_starUp);
}
