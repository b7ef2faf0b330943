namespace Game.Events.Sheep;

/// <summary>Props for the sheep game: a bag of the shop, or a single one that can be had for a currency or a video.</summary>
[Table("sheep_package")]
public sealed record SheepPackageTableData(
    int ID, int Type, [Field("GoodIDs")] int goodsID, [Field("PriceID")] string payID, [Field("PaymentType")] int payType,
    float Price, [Field("Discount")] string discountStr, [Field("Advert_ID")] int adID)
{
    private const int InShop = 1;

    public bool IsInShop => Type == InShop;

    /// <summary>The price in its currency, of which there are only whole units.</summary>
    public int WholePrice => (int)Price;
}
