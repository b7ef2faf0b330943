/*
 * Adds up the shown bonuses of all full pages, one line for each name.
 */
namespace Game.Modes.Fishing;

/// <summary>The sum of the bonuses of all full pages.</summary>
public sealed class UIFishingIllustrationAttributeView : UIBaseView<UIFishingIllustrationAttributeComponents>
{
    protected override void RefreshLocalizationFunction()
    {
        var bonuses = DataCenter.FishingIllustrationsConfigData.Illustrations.Where(page => page.IsUnlock)
            .SelectMany(page => page.Attributes).GroupBy(bonus => bonus.NameKey).ToList();
        // The first bonus of a group decides the format, so bonuses with one NameKey must agree on
        // IsPercent. Percentages of 0.02 and 0.03 make one line for 0.05.
        Ui.Lines.Show(bonuses, (line, same) => line.Root.Show(Localization.Format(same.Key),
            FishingIllustrationAttributeConfig.GetValue(same.First().IsPercent, same.Sum(bonus => bonus.Value))));
        Ui.None.Active = bonuses.Count == 0;
    }
}
