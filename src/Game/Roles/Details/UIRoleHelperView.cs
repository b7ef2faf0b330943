namespace Game.Roles;

/// <summary>Explains how heroes grow, and leads to the mine.</summary>
public sealed class UIRoleHelperView : UIBaseView<UIRoleHelperComponents>
{
    protected override void OnLoadedFunction() => Ui.Jump.JumpsTo(SystemIds.Mining);

    // The mine has nothing for the fair's heroes, and going there would end the visit.
    protected override void OnOpenFunction()
    {
        Ui.AtTheFair.Active = Battlefield.IsThemeRunning;
        Ui.InTown.Active = !Ui.AtTheFair.Active;
    }
}
