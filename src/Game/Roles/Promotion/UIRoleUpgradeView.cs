/*
 * Plays the hero's celebration once on opening, redraws the level, name and unlocks whenever the
 * texts refresh, and runs the model's callback, if it has one, on closing.
 */
namespace Game.Roles;

/// <summary>Tells what a hero's new level has unlocked.</summary>
public sealed class UIRoleUpgradeView : UIBaseView<UIRoleUpgradeComponents, UIRoleUpgradeModel>
{
    public override UIModel CreateSample() => RoleSamples.Unlocks(cellIndex: 1);

    protected override void OnOpenFunction() => Ui.Celebration.Play(Model.RoleID);

    protected override void RefreshLocalizationFunction()
    {
        Ui.LevelAndName.Text = RoleTexts.LevelAndName(Model.RoleSystem, Model.RoleID);
        Ui.Unlocks.Show(Model);
    }

    protected override void OnCloseFunction() => Model.OnCloseCallBack?.Invoke();
}
