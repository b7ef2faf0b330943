/*
 * Pairs a product id with a purchase count, compared by value.
 */
namespace Protocol;

public sealed record ClientGoodsData(string ProductId, int BuyCount);
