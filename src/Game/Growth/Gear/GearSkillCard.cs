namespace Game.Growth;

/// <summary>The skill that a piece of gear gives.</summary>
public sealed class GearSkillCard : Image
{
    private GearSkillCardComponents Parts => field ??= GearSkillCardComponents.Bind(this);

    /// <param name="condition">What still keeps the skill from working; empty when nothing does.</param>
    /// <param name="icon">Takes the place of the skill's own.</param>
    public void Show(int skillID, int level, string condition = "", string? icon = null)
    {
        var skill = SkillConfig.GetSkillData(skillID);
        Active = skill != null;
        if (skill is null)
        {
            return;
        }

        Parts.Icon.Show(string.IsNullOrEmpty(icon) ? skill.icon : icon);
        Parts.Icon.Grey = Parts.Padlock.Active = condition.Length > 0;
        Parts.Title.Key = skill.nameKey;
        Parts.Condition.Text = condition;
        Parts.Text.Text = skill.GetDescription(level);
    }

    /// <summary>Shows the level in the place of a condition.</summary>
    public void ShowWithLevel(int skillID, int level)
    {
        Show(skillID, level);
        Parts.Condition.Text = UIHelper.FormatLevel(level);
    }
}
