using Server.Api;
using Server.Fights;

namespace Server.StarryBase;

/// <summary>The caller's room, which they join with their first call of a season. The score and the tier are the server's own.</summary>
[Api("refreshseize")]
public sealed class RefreshSeize(StarRoomStore rooms) : IGameApi
{
    public object Handle(ApiCall call)
    {
        var told = call.Json<StarryBasePlayerInfoModel>("playerData");
        var (defence, attack) = (StarRequests.Heroes(told.RoleDatas_protect), StarRequests.Heroes(told.RoleDatas_attack));
        var person = told.StoryPlayerInfo ?? new PlayerInfo();
        (person.FightData, person.FightInfo) = (told.FightData ?? new(), told.StoryFight ?? new());
        var reply = rooms.Report(call.UserId, call.TeamOf(person, defence.Length > 0 ? defence : attack), own =>
            (own.Vip, own.FightData, own.RoleDatas_protect, own.RoleDatas_attack) =
                (told.Vip, told.FightData.Plain().Big(), defence, attack));
        return reply.RoomData ?? new RoomData { Result = reply.Result };
    }
}
