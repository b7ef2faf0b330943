/*
 * Celebrates a newly composed spirit with its name, a hint and its bonuses.
 */
namespace Game.Events.Holy;

public sealed class UIMysticComposeView : HolyResultView
{
    protected override void OnOpenFunction()
    {
        Show("holy_composed", Mystic, Localization.Format(Mystic.Config.name), Localization.Format("holy_composed_hint"));
        Ui.Properties.SetData(Mystic.properties);
    }
}
