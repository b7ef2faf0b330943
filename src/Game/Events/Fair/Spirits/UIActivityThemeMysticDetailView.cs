/*
 * Shows one spirit of the current run and redraws on MSG_SKILL_MYSTIC_REFRESH. Placing uses a
 * vacant slot if there is one; otherwise the window turns to its swap stands, where a tap on a
 * placed spirit takes that one out and tries the placement again. A placement or a removal by
 * button closes the window.
 */
namespace Game.Events.Fair;

/// <summary>One spirit with its skill and bonuses; here it is placed, taken out or swapped for another.</summary>
public sealed class UIActivityThemeMysticDetailView : UIBaseView<UIActivityThemeMysticDetailComponents, UIActivityThemeMysticDetailModel>
{
    private static ActivityHolyRuntime? Spirits => ActivityHolySystem.Current;

    private HolyMagicelfItem Spirit => Rows<HolyMagicelfItem>.Get(Model.ID);

    public override UIModel CreateSample()
    {
        ThemeSamples.GatherSpirits();
        return new UIActivityThemeMysticDetailModel(Spirits!.Mystics[0].ID);
    }

    protected override void OnLoadedFunction()
    {
        Ui.Presence.Clicked.Add(OnClickPresence);
        Ui.Unpresence.Clicked.Add(() =>
        {
            Spirits?.AutoUnpresence(Model.ID);
            CloseSelf();
        });
    }

    protected override void OnOpenFunction() => MSG_SKILL_MYSTIC_REFRESH.Listen(OpenScope, RefreshLocalizationFunction);

    protected override void RefreshLocalizationFunction()
    {
        // The pattern fails alike without a runtime, for a spirit the runtime does not know and
        // for a locked one.
        if (Spirits?.GetMystic(Model.ID) is not { Locked: false })
        {
            CloseSelf();
            return;
        }

        Ui.Panel.TitleKey = Spirit.MagicElfNameKey;
        Ui.Figure.Figure = Spirit.MagicElfSpine;
        Ui.Skill.Show(Spirit.MagicElfSkill01, level: 1, icon: Spirit.MagicElfSkillIcon01);
        Ui.Bonuses.Show([.. Spirit.ShownBonuses], (view, bonus) => view.Line.Show(bonus.Mark.affectedAttributeID, bonus.Value));
        Ui.Presence.Active = Spirits?.CanPresence(Model.ID) == true;
        Ui.Unpresence.Active = Spirits?.CanUnpresence(Model.ID) == true;
        // A refresh always leaves the swap stands and goes back to the buttons.
        Ui.Swap.Active = false;
    }

    private void OnClickPresence()
    {
        if (Spirits is not { } spirits)
        {
            return;
        }

        if (spirits.Vacancy())
        {
            spirits.AutoPresence(Model.ID);
            CloseSelf();
            return;
        }

        Ui.Presence.Active = false;
        Ui.Swap.Active = true;
        Ui.Slots.Show(spirits, other =>
        {
            spirits.AutoUnpresence(other);
            // This second pass looks for the slot just freed: if it is vacant the spirit goes in
            // and the window closes, if not the swap stands are drawn again.
            OnClickPresence();
        });
    }
}
