using Server.Api;

namespace Server.Urban;

/// <summary>The store is inside the game, so the game tells what it has sold.</summary>
[Api("addwarshopbuy")]
public sealed class AddWarShopBuy(WarShop shop) : IGameApi
{
    public object Handle(ApiCall call)
    {
        shop.Count(call.UserId, call.Text("productId"), call.Text("receipt"));
        return shop.Describe(call.UserId);
    }
}
