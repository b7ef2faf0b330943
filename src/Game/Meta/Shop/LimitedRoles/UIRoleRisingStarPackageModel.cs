/*
 * Carries the hero id that UIRoleRisingStarPackageView passes to its stage and its star list.
 */
namespace Game.Meta;

public sealed class UIRoleRisingStarPackageModel(int roleID) : UIModel
{
    public int RoleID { get; } = roleID;
}
