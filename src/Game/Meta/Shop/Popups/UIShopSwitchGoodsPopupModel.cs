/*
 * Names the shelf and its chosen package, which the view changes on a tap.
 */
namespace Game.Meta;

public sealed class UIShopSwitchGoodsPopupModel(int shelfID, int packageID) : UIModel
{
    public int CurrentSelectShelfID { get; } = shelfID;

    public int CurrentSelectPackageID { get; set; } = packageID;
}
