/*
 * Carries the id of the hero that the window welcomes first.
 */
namespace Game.Roles;

public sealed class UIRoleObtainedModel(int roleID) : UIModel
{
    public int RoleID { get; } = roleID;
}
