/*
 * Forwards shop lookups to the shared row tables and keeps no copy; an id without a row gives
 * null.
 */
namespace Game.Meta;

/// <summary>The shop's rows by id.</summary>
public sealed class ShopTableDatas
{
    public ShopShelf? GetShopShelfTableData(int shopShelfID) => Rows<ShopShelf>.Find(shopShelfID);

    public ShopPackage? GetShopPackageTableData(int shopPackageID) => Rows<ShopPackage>.Find(shopPackageID);

    /// <summary>
    /// Filtered anew on each enumeration.
    /// </summary>
    public IEnumerable<ShopPackage> GetPopUpShopPackageTableData() =>
        Rows<ShopPackage>.All.Where(package => package.popUp_Type != ShopPackage.Absent);
}
