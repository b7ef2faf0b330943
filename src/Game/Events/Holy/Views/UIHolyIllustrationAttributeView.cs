/*
 * Shows the summed bonuses of the pairs; the list's Active state after SetData decides whether the
 * empty notice appears.
 */
namespace Game.Events.Holy;

/// <summary>The sum of all synergies.</summary>
public sealed class UIHolyIllustrationAttributeView : UIBaseView<UIHolyIllustrationAttributeComponents>
{
    protected override void RefreshLocalizationFunction()
    {
        Ui.Properties.SetData(HolyRuntime.Current.synergy.GetTotalProperties());
        Ui.Nothing.Active = !Ui.Properties.Active;
    }
}
