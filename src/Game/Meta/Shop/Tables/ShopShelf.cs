namespace Game.Meta;

/// <summary>A titled group of packages. One card to a row makes banners, two or three make tiles.</summary>
[Table("shop_shelves")]
public sealed record ShopShelf(
    int id,
    [Field("ShopShelvesName")] string nameKey,
    int[] packageIDs,
    [Field("ShopShelvesType")] ShopShelfType type = ShopShelfType.常驻货架,
    [Field("Unlock")] string unlockSystemOpenID = "-1",
    [Field("EjectCD")] int popupCD = 0,
    int row = 1)
{
    public bool IsUnlocked => unlockSystemOpenID is "-1" or "" || SystemManagement.IsSystemOpen(unlockSystemOpenID);

    public IEnumerable<ShopPackage> Packages => (packageIDs ?? []).Select(Rows<ShopPackage>.Find).OfType<ShopPackage>();
}
