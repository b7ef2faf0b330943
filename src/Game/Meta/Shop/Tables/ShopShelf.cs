namespace Game.Meta;

/// <summary>
/// A titled group of packages. One card to a row makes banners, two or three make tiles. A shelf that pops up has a host, who stands before
/// a wall of the shelf's colour.
/// </summary>
[Table("shop_shelves")]
public sealed record ShopShelf(
    int id,
    [Field("ShopShelvesName")] string nameKey,
    int[] packageIDs,
    [Field("ShopShelvesType")] ShopShelfType type = ShopShelfType.常驻货架,
    [Field("Unlock")] string unlockSystemOpenID = "-1",
    [Field("EjectCD")] int popupCD = 0,
    int row = 1,
    string Host = "",
    string Colour = "")
{
    public bool IsUnlocked => unlockSystemOpenID is "-1" or "" || SystemManagement.IsSystemOpen(unlockSystemOpenID);

    public IEnumerable<ShopPackage> Packages => (packageIDs ?? []).Select(Rows<ShopPackage>.Find).OfType<ShopPackage>();
}
