/*
 * Looks up the profile first and refuses an unknown id, then gets the fishing details from Anglers
 * and copies the profile's name and look onto them.
 */
using System.Net;
using Server.Api;
using Server.Http;
using Server.Players;
using Server.Robots;
using Server.Saves;

namespace Server.Fishing;

/// <summary>Shows a player's tackle and aquarium.</summary>
[Api("showfishinfo")]
public sealed class ShowFishInfo(PlayerDirectory players, RobotRoster robots, SaveStore saves) : IGameApi
{
    public object Handle(ApiCall call)
    {
        var id = call.Number("playerId");
        var player = players.Profile(id) ?? throw new RefusedException("There is no such player.", HttpStatusCode.NotFound);
        // Robots are tried first, since their details are calculated and need no save. A known
        // player without a save gets an empty model instead of an error.
        var info = robots.Find(id) is { } robot ? Anglers.Of(robot, robots.WorldDays)
            : saves.Read(id) is { } save ? Anglers.Of(save) : new FisherInfoModel();
        (info.Uid, info.NickName, info.NickNameColorId) = (player.Uid, player.NickName, player.NickNameColorId);
        (info.TitleFrameId, info.VipLevel) = (player.TitleFrameId, player.VipLevel);
        (info.HeadIconId, info.HeadIconUrl, info.HeadFrameId) = (player.HeadIconId, player.HeadIconUrl, player.HeadFrameId);
        return info;
    }
}
