namespace Game.Roles;

public sealed class UIChooseRoleModel(int maxRoleCount) : UIModel
{
    /// <summary>The places of the team.</summary>
    public int MaxRoleCount { get; } = maxRoleCount;
}
