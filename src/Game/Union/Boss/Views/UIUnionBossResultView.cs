/*
 * Shows the damage, counts up the broken shields and reveals the rewards one after another. It
 * only displays its model: the payment is made by the code that reports the fight, and closing
 * hands control back through the model's callback.
 */
namespace Game.Union;

/// <summary>How many shields a fight has broken, and what they pay.</summary>
public sealed class UIUnionBossResultView : UIBaseView<UIUnionBossResultComponents, UIUnionBossResultModel>
{
    /// <summary>
    /// The delay between cards: the first appears at 0, the third after 0.2 seconds.
    /// </summary>
    private const float CardSeconds = 0.1f;

    public override UIModel CreateSample() => new UIUnionBossResultModel(
        Longest.Amount, 57, SampleRewards.Create(), null);

    protected override void OnLoadedFunction() => Ui.Confirm.Clicked.Add(CloseSelf);

    protected override void OnOpenFunction()
    {
        Ui.Shields.CountUp(0, Model.Shields, count => $"x{count:0}");
        // Without rewards, their background is hidden too.
        Ui.Well.Active = Model.Contents.Items.Count > 0;
        Ui.Awards.Show(Model.Contents.Items);
        foreach (var (index, card) in Ui.Awards.Cards.Index())
        {
            card.Root.Reveal(index * CardSeconds);
        }
    }

    protected override void RefreshLocalizationFunction() => Ui.Damage.Format("union_boss_damage", UIHelper.FormatAmount(Model.Damage));

    protected override void OnCloseFunction() => Model.OnCloseCB?.Invoke();
}
