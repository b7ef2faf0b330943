namespace Game.Events.Holy;

public sealed class UIMysticStarUpView : HolyResultView
{
    protected override void OnOpenFunction()
    {
        Show("holy_star_up", Mystic, Localization.Format(Mystic.Config.name), SkillNews());
        Ui.Stars.SetStarNumWithEnterTween(Mystic.star);
        Ui.Properties.ShowChange(Mystic.prevProperties, Mystic.properties);
    }
}
