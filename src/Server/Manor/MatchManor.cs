/*
 * Draws rivals around the power that the client sends as fightData; the draw also records them,
 * which is what lets ChallengeManor accept them.
 */
using Server.Api;
using Server.Fights;

namespace Server.Manor;

/// <summary>Rivals for the caller's challenge squares.</summary>
[Api("matchmanor")]
public sealed class MatchManor(ManorRivals rivals) : IGameApi
{
    public object Handle(ApiCall call) =>
        new ManorMatch_response { Result = ApiResult.Success, PlayerList = rivals.Draw(call.UserId, call.Amount("fightData")) };
}
