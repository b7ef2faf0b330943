/*
 * Notes the visit before describing the shop, so that the reply already counts the stock as seen.
 */
using Server.Api;

namespace Server.Urban;

[Api("clearwarshopredpoint")]
public sealed class ClearWarShopRedpoint(WarShop shop) : IGameApi
{
    public object Handle(ApiCall call)
    {
        shop.NoteVisit(call.UserId);
        return shop.Describe(call.UserId);
    }
}
