using static Game.Events.Fair.ActivityHolySystem;

namespace Game.Events.Fair;

/// <summary>The theme's spirits below their stands, with the sum of their bonuses.</summary>
public sealed class UIActivityThemeMysticView : UIBaseView<UIActivityThemeMysticComponents>
{
    private const float UnownedAlpha = 0.75f;

    public override UIModel? CreateSample() => ThemeSamples.GatherSpirits();

    protected override void OnOpenFunction()
    {
        ActivityThemeProxy.Run.HolyData.RedPoint = false;
        MSG_SKILL_MYSTIC_REFRESH.Listen(OpenScope, RefreshLocalizationFunction);
    }

    protected override void RefreshLocalizationFunction()
    {
        Ui.Slots.Show(OpenDetail);
        Ui.Spirits.Show(Mystics, ShowSpirit);
        var totals = Mystics.SelectMany(spirit => spirit.Bonuses.Select(bonus => (bonus.Mark, Value: IsOwned(spirit) ? bonus.Value : 0)))
            .GroupBy(bonus => bonus.Mark.affectedAttributeID, bonus => bonus.Value);
        Ui.Totals.Show([.. totals], (total, same) => total.Line.Show(same.Key, same.Sum()));
    }

    private static void OpenDetail(HolyMagicelfItem spirit) =>
        UIManager.GetInstance().Open<UIActivityThemeMysticDetailView>(new UIActivityThemeMysticDetailModel(spirit.MagicElfID));

    private static void ShowSpirit(UIActivityThemeMysticComponents.Spirit cell, HolyMagicelfItem spirit)
    {
        cell.Root.Name = $"Spirit{spirit.MagicElfID}";
        cell.Frame.Show("ui-item-" + ItemCard.QualityName(IsLocked(spirit) ? 1 : spirit.InherentQuality));
        cell.Figure.Figure = spirit.MagicElfSpine;
        cell.Figure.Alpha = IsOwned(spirit) ? 1 : UnownedAlpha;
        cell.Title.Key = spirit.MagicElfNameKey;
        cell.Padlock.Active = IsLocked(spirit);
        cell.Tick.Active = IsPresent(spirit);
        cell.Note.Text = IsLocked(spirit) ? Localization.Format("秘灵系统文字key06", spirit.UnlockLv)
            : IsOwned(spirit) ? "" : Localization.Format(spirit.PopOffer == 0 ? "fair_spirit_in_pass" : "fair_spirit_for_sale");
        cell.Root.Clicked.Set(() => OnSpiritTapped(spirit, cell.Padlock));
    }

    private static void OnSpiritTapped(HolyMagicelfItem spirit, Widget padlock)
    {
        if (IsLocked(spirit))
        {
            padlock.Refuse();
        }
        else if (IsOwned(spirit))
        {
            OpenDetail(spirit);
        }
        else if (spirit.PopOffer != 0)
        {
            Offer(spirit);
        }
        else
        {
            UIManager.GetInstance().Open<UIActivityThemePassView>();
        }
    }
}
