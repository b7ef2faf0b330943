using Protocol;
using Server.Api;
using Server.Fights;

namespace Server.StarryBase;

/// <summary>The caller's room, which they join with their first call of a season. The score and the tier are the server's own.</summary>
[Api("refreshseize")]
public sealed class RefreshSeize(StarRoomStore rooms) : IGameApi
{
    private const int MostDefenders = 9;

    public object Handle(ApiCall call)
    {
        var told = call.Json<StarryBasePlayerInfoModel>("playerData");
        var reply = rooms.Report(call.UserId, call.Number("SeizeConfigId"), call.Snapshot(), own =>
        {
            own.Vip = told.Vip;
            own.RoleDatas_protect = [.. (told.RoleDatas_protect ?? [])
                .Where(hero => hero is { ItemId: > 0 and <= int.MaxValue } && HeroPowers.IsHero((int)hero.ItemId))
                .DistinctBy(hero => hero.ItemId).Take(MostDefenders)];
        });
        return reply.RoomData ?? new RoomData { Result = reply.Result };
    }
}
