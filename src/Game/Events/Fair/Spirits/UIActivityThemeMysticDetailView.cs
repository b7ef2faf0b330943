namespace Game.Events.Fair;

/// <summary>One spirit with its skill and bonuses; here it is placed, taken out or swapped for another.</summary>
public sealed class UIActivityThemeMysticDetailView : UIBaseView<UIActivityThemeMysticDetailComponents, UIActivityThemeMysticDetailModel>
{
    private static ActivityHolySystem Spirits => SystemsManager_ActivityTheme.GetInstance().holySystem;

    private HolyMagicelfItem Spirit => Rows<HolyMagicelfItem>.Get(Model.ID);

    public override UIModel CreateSample()
    {
        ThemeSamples.GatherSpirits();
        return new UIActivityThemeMysticDetailModel(ActivityHolySystem.Mystics[0].MagicElfID);
    }

    protected override void OnLoadedFunction()
    {
        Ui.Presence.Clicked.Add(OnClickPresence);
        Ui.Unpresence.Clicked.Add(() =>
        {
            Spirits.AutoUnpresence(Spirit);
            CloseSelf();
        });
    }

    protected override void RefreshLocalizationFunction()
    {
        Ui.Panel.TitleKey = Spirit.MagicElfNameKey;
        Ui.Figure.Figure = Spirit.MagicElfSpine;
        Ui.Skill.Show(Spirit.MagicElfSkill01, level: 1);
        Ui.Bonuses.Show(Spirit.Bonuses, (view, bonus) => view.Line.Show(bonus.Mark.affectedAttributeID, bonus.Value));
        Ui.Presence.Active = !Model.IsTip && !ActivityHolySystem.IsPresent(Spirit);
        Ui.Unpresence.Active = !Model.IsTip && !Ui.Presence.Active;
        Ui.Swap.Active = false;
    }

    [Tips(UITipsType.ActivityMystic)]
    private static void ShowTip(object?[] args)
    {
        if (args is [int id, ..] && Rows<HolyMagicelfItem>.Find(id) != null)
        {
            UIManager.GetInstance().Open<UIActivityThemeMysticDetailView>(new UIActivityThemeMysticDetailModel(id) { IsTip = true });
        }
    }

    private void OnClickPresence()
    {
        if (Spirits.AutoPresence(Spirit))
        {
            CloseSelf();
            return;
        }

        Ui.Presence.Active = false;
        Ui.Swap.Active = true;
        Ui.Slots.Show(other =>
        {
            Spirits.AutoUnpresence(other);
            OnClickPresence();
        });
    }
}
