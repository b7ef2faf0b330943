/*
 * Shows one piece of tackle with its properties and effective reforges, read from the model's
 * piece at each refresh. The join button closes this popup and opens the full tackle screen for
 * the same type.
 */
namespace Game.Modes.Fishing;

/// <summary>All that a piece of tackle gives, with the way to its workbench. Nothing leads to it.</summary>
public sealed class UIFishTacklePopView : UIBaseView<UIFishTacklePopComponents, UIFishTacklePopModel>
{
    public override UIModel CreateSample() => new UIFishTacklePopModel(TackleType.Rod);

    protected override void OnLoadedFunction() => Ui.Join.Clicked.Add(() =>
    {
        CloseSelf();
        // The new model is given only the type, so the screen starts on its default tab,
        // StrengthenTab.
        UIManager.GetInstance().Open<UIFishTackleView>(new UIFishTackleModel(Model.Entity.Type));
    });

    protected override void OnOpenFunction() => BIEventHelper.SendFishTackle(FishGearStep.Opened, Model.Entity.Type);

    protected override void RefreshLocalizationFunction()
    {
        var piece = Model.Entity;
        Ui.Item.SetData(piece);
        Ui.Lines.Show(piece.GetFormatedProperties(), (line, property) => line.Root.Show(property));
        Ui.Reforged.Show(piece.EffectiveReforges, (line, bonus) => line.Root.Show(bonus));
    }
}
