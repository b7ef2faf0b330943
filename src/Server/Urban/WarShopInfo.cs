/*
 * Replies with the shop as it stands for the caller, changing nothing.
 */
using Server.Api;

namespace Server.Urban;

[Api("warshopinfo")]
public sealed class WarShopInfo(WarShop shop) : IGameApi
{
    public object Handle(ApiCall call) => shop.Describe(call.UserId);
}
