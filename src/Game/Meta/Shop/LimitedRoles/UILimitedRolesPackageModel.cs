/*
 * Carries the id of the LimitedRolesPackageTableData row that UILimitedRolesPackageView opens
 * with.
 */
namespace Game.Meta;

public sealed class UILimitedRolesPackageModel(int packageID) : UIModel
{
    public int packageID { get; } = packageID;
}
