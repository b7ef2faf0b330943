/*
 * Fills the skill panel that both the reward card and the skill screen's window use. Show pushes
 * one SkillProp into the bound parts, taking level-dependent figures at the skill's own level.
 */
namespace Game.Battle;

/// <summary>Everything about one skill: picture, quality, level, copies, what it does, its cool-down and its owning bonus.</summary>
public sealed class SkillInfo : Column
{
    private SkillInfoComponents Parts => field ??= SkillInfoComponents.Bind(this);

    public void Show(SkillProp skill)
    {
        Parts.Icon.Show(skill.Row);
        Parts.Title.Key = skill.Row.nameKey;
        Parts.Quality.Show(skill.Row.quality);
        Parts.Level.Text = UIHelper.FormatLevel(skill.Level);
        skill.ShowCopies(Parts.Copies, Parts.CopiesText);
        Parts.OwningName.Text = AttributeMsgTableData.GetName(skill.Row.attributeParametersMark.affectedAttributeID);
        // The bonus is a fraction, so 0.125 goes into the unit conversion as 12.5.
        Parts.OwningValue.Text = $"+{ConvertUnitHelper.ConvertUnit(skill.Row.HavingBonus(0, skill.Level) * 100, 2)}%";
        // Only these two texts need SkillData; everything above comes from the prop row.
        if (skill.Data is { } data)
        {
            Parts.CoolDown.Text = Localization.Format("技能界面文字key08", MathF.Round(data.GetCDTime(skill.Level), 2));
            Parts.Description.Text = data.GetDescription(skill.Level);
        }
    }
}
