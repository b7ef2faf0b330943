namespace Game.Roles;

public sealed class UIRoleInfoModel(int index) : UIModel
{
    /// <summary>The page to show.</summary>
    public int Index_ToggleOn { get; } = index;
}
