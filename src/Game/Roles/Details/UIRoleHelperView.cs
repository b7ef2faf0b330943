/// <summary>Explains how heroes grow, and leads to the mine.</summary>
public sealed class UIRoleHelperView : UIBaseView<UIRoleHelperComponents>
{
    protected override void OnLoadedFunction()
    {
        Ui.Jump.JumpsTo(SystemIds.Mining);
        Ui.MineHint.Active = Ui.Jump.Active;
    }
}
