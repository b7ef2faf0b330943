/*
 * Fills the pop-up for a spirit that has gained a level, setting its level and bonuses against the
 * earlier ones. The spirit is already raised by then, so the old level is the current one minus
 * one.
 */
namespace Game.Events.Holy;

public sealed class UIMysticLevelUpView : HolyResultView
{
    protected override void OnOpenFunction()
    {
        Show("holy_level_up", Mystic, Localization.Format("holy_level_change", Mystic.level - 1, Mystic.level), SkillNews());
        Ui.Properties.ShowChange(Mystic.prevProperties, Mystic.properties);
    }

    /// <summary>A line about the skill, if the step has raised it.</summary>
    private string SkillNews() => Mystic.accLevel % MysticBoostTable.LevelsPerSkillLevel == 0
        ? Localization.Format("holy_skill_change", Mystic.skillLevel - 1, Mystic.skillLevel)
        : "";
}
