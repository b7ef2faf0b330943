/*
 * Sells a reroll of the slot named by the model. It closes only when Reroll succeeds, and that
 * closing is what makes UITowerEnterView redraw its cards.
 */
namespace Game.Modes.Towers;

/// <summary>Offers another weak spot in place of one.</summary>
public sealed class UITowerRerollView : UIBaseView<UITowerRerollComponents, UITowerRerollModel>
{
    public override UIModel CreateSample()
    {
        // Fills slots first, as the sample rerolls slot 0.
        TowerSystem.GetInstance().FillEmptySlots();
        return new UITowerRerollModel(slot: 0);
    }

    protected override void OnLoadedFunction() => Ui.Buy.Buys(() =>
    {
        if (TowerSystem.GetInstance().Reroll(Model.SwitchIndex))
        {
            UIManager.GetInstance().PlayOneShot("card-draw");
            CloseSelf();
        }
    });

    protected override void RefreshLocalizationFunction() =>
        Ui.Buy.Show(GameConstants.CURRENCY_TYPE_BLUE_DIAMOND, (long)TowerSystem.RerollPrice);
}
