/*
 * Draws the stands, the list of spirits and the sum of bonuses from the system's runtime, and
 * leaves the screen as it is when there is none. A tap on a filled stand opens the detail window,
 * while a tap in the list depends on the state of the spirit. Changes made in other windows come
 * back through MSG_SKILL_MYSTIC_REFRESH, which runs the whole refresh again.
 */
namespace Game.Events.Fair;

/// <summary>The theme's spirits below their stands, with the sum of their bonuses.</summary>
public sealed class UIActivityThemeMysticView : UIBaseView<UIActivityThemeMysticComponents>
{
    private const float UnownedAlpha = 0.75f;

    private static ActivityHolySystem System => SystemsManager_ActivityTheme.GetInstance().holySystem;

    public override UIModel? CreateSample() => ThemeSamples.GatherSpirits();

    protected override void OnOpenFunction()
    {
        System.Runtime?.HideRedPoint();
        MSG_SKILL_MYSTIC_REFRESH.Listen(OpenScope, RefreshLocalizationFunction);
    }

    protected override void RefreshLocalizationFunction()
    {
        if (System.Runtime is not { } spirits)
        {
            return;
        }

        Ui.Slots.Show(spirits, OpenDetail);
        // Tuples compare from left to right: quality first, then unlock level, and the id settles
        // ties so that the order is the same at each refresh.
        var order = spirits.Mystics.OrderBy(spirit => (spirit.Config.InherentQuality, spirit.Config.UnlockLv, spirit.ID));
        Ui.Spirits.Show([.. order], (cell, spirit) =>
        {
            ShowSpirit(cell, spirit);
            cell.Tick.Active = spirits.CanUnpresence(spirit.ID);
            // The first case that fits gives the note: the unlock text for a locked spirit,
            // nothing for an owned one, else where to get it.
            cell.Note.Text = spirit.Locked ? spirits.DescribeUnlock(spirit.Config.UnlockLv)
                : spirit.Composed ? "" : Localization.Format(spirit.Config.PopOffer == 0 ? "fair_spirit_in_pass" : "fair_spirit_for_sale");
        });
        Ui.Totals.Show([.. System.GetShowAttrAll()], (total, bonus) => total.Line.Show(bonus.Key, bonus.Value));
        // Totals has to be filled before its count is read.
        Ui.NoneYet.Active = Ui.Totals.Count == 0;
    }

    private static void OpenDetail(int id) =>
        UIManager.GetInstance().Open<UIActivityThemeMysticDetailView>(new UIActivityThemeMysticDetailModel(id));

    private static void ShowSpirit(UIActivityThemeMysticComponents.Spirit cell, ActivityMysticMember spirit)
    {
        var row = spirit.Config;
        cell.Root.Name = $"Spirit{spirit.ID}";
        // A locked spirit gets the frame of quality 1 and so does not show its own quality there.
        cell.Frame.Show("ui-item-" + ItemCard.QualityName(spirit.Locked ? 1 : row.InherentQuality));
        cell.Figure.Figure = row.MagicElfSpine;
        cell.Figure.Motion = spirit.Composed ? "idle" : "";
        cell.Figure.Alpha = spirit.Composed ? 1 : UnownedAlpha;
        cell.Title.Key = row.MagicElfNameKey;
        cell.Padlock.Active = spirit.Locked;
        cell.Root.Clicked.Set(() => OnSpiritTapped(spirit, cell.Padlock));
    }

    /// <summary>
    /// Tests in the same order as the note in the list, so a tap leads where the note points. The
    /// padlock is passed in so that the refusal plays on the tapped cell.
    /// </summary>
    private static void OnSpiritTapped(ActivityMysticMember spirit, Widget padlock)
    {
        if (spirit.Locked)
        {
            padlock.Refuse();
        }
        else if (spirit.Composed)
        {
            OpenDetail(spirit.ID);
        }
        else if (spirit.Config.PopOffer != 0)
        {
            ActivityHolyRuntime.Offer(spirit.Config);
        }
        else
        {
            UIManager.GetInstance().Open<UIActivityThemePassView>();
        }
    }
}
