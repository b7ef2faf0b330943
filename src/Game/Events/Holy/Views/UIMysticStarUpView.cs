/*
 * Fills the pop-up for a spirit that has gained a star, with old and new stars, bonuses and skill
 * level side by side.
 */
namespace Game.Events.Holy;

public sealed class UIMysticStarUpView : HolyResultView
{
    protected override void OnOpenFunction()
    {
        Show("holy_star_up", Mystic, Localization.Format(Mystic.Config.name), extra: "");
        Ui.StarsBefore.Active = Ui.SkillChange.Active = true;
        Ui.OldStars.SetStarNum(Mystic.star - 1);
        Ui.Stars.SetStarNumWithEnterTween(Mystic.star);
        Ui.Properties.ShowChange(Mystic.prevProperties, Mystic.properties);
        Ui.OldSkillIcon.Show(Mystic.Config.skillIcon);
        Ui.SkillIcon.Show(Mystic.Config.skillIcon);
        // The spirit already holds the new level, so the old one is worked out from one
        // accumulated level less.
        Ui.OldSkillLevel.Text = UIHelper.FormatLevel(MysticBoostTable.GetSkillLevel(Mystic.accLevel - 1));
        Ui.SkillLevel.Text = UIHelper.FormatLevel(Mystic.skillLevel);
    }
}
