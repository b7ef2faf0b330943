/*
 * Looks the player up in PlayerDirectory and answers with their record, or with NotFound if there
 * is none. When the caller comes from the star base leaderboard, the power may be replaced by the
 * one that StarRoomStore gives for this robot and this caller.
 */
using System.Net;
using Server.Api;
using Server.Http;
using Server.StarryBase;

namespace Server.Players;

/// <summary>Shows another player's public record.</summary>
[Api("showplayer")]
public sealed class ShowPlayer(PlayerDirectory players, StarRoomStore rooms) : IGameApi
{
    // The leaderboard whose rows the caller looks through.
    private const string StarBase = "5";

    public object Handle(ApiCall call)
    {
        var profile = players.Profile(call.Number("playerId"))
            ?? throw new RefusedException("There is no such player.", HttpStatusCode.NotFound);
        // Where PowerOfRobot gives null, the profile keeps its own power.
        if (call.Optional("type") == StarBase && rooms.PowerOfRobot(profile.Uid, call.UserId) is { } power)
        {
            profile.FightPower = power;
        }

        return profile;
    }
}
