namespace Game.Events.Holy;

public sealed class UIMysticLevelUpView : HolyResultView
{
    protected override void OnOpenFunction()
    {
        Show("holy_level_up", Mystic, Localization.Format("holy_level_change", Mystic.level - 1, Mystic.level), SkillNews());
        Ui.Properties.ShowChange(Mystic.prevProperties, Mystic.properties);
    }
}
