/*
 * Presents a model that the opener has already filled, so nothing is calculated here: opening
 * draws the icon, the stage and a before-and-after line for each bonus, and the Done button closes
 * the view.
 */
namespace Game.Growth;

/// <summary>Celebrates a new stage of the wings or of the god weapon.</summary>
public sealed class UIGearStageView : UIBaseView<UIGearStageComponents, UIGearStageModel>
{
    public override UIModel CreateSample() => new UIGearStageModel(
        GodWeaponAvatarTableDatas.PlainIcon,
        stage: 2,
        [(GameConstants.COMBAT_ATTRIBUTE_ATTACK_POWER, 0.075f, 0.083f), (GameConstants.COMBAT_ATTRIBUTE_HP_MAX, 0.075f, 0.083f)]);

    protected override void OnLoadedFunction() => Ui.Done.Clicked.Add(CloseSelf);

    protected override void OnOpenFunction()
    {
        Ui.Icon.Show(Model.Icon);
        Ui.Icon.PopIn(from: 0.3f);
        Ui.Confetti.Play();
        Ui.Stage.Format("神器UIkey7", Model.Stage);
        Ui.Bonuses.Show(Model.Bonuses, (line, bonus) => line.Root.Show(bonus.AttributeID, bonus.Before, bonus.After));
        // Comes after Show, so that it runs over this model's lines.
        Ui.Bonuses.Parent.Cascade();
    }
}
