namespace Game.Meta;

/// <summary>Ties a package to a hero, for the shelves on which the player chooses whose package to see.</summary>
[Table("shop_leadpack")]
public sealed record ShopLeadPack([Field("ID")] int PackageID, int LeadID, [Field("Shelve")] int[] ShelfIDs, int IconType)
{
    public bool ShowsPieces => IconType == 2;
}
