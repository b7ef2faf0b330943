namespace Game.Roles;

/// <summary>A hero's name, quality and constellation above what the hero brings.</summary>
public sealed class RoleProfile : Column
{
    private RoleProfileComponents Parts => field ??= RoleProfileComponents.Bind(this);

    /// <param name="level">The hero's level, or <see cref="UIRoleMsgsPanelView.Preview"/>.</param>
    public void Show(RoleSystem roles, RoleTableData role, int level)
    {
        Parts.Title.Key = role.roleNameKey;
        Parts.Quality.Show(role.gradeLevel);
        Parts.Group.Active = Parts.GroupName.Active = role.collectionIcon.Length > 0;
        Parts.GroupIcon.Show(role.collectionIcon);
        Parts.GroupName.Key = role.collectionNameKey;
        Parts.Details.PassInRoleSystem(roles);
        Parts.Details.Refresh(role.roleID, level);
    }
}
