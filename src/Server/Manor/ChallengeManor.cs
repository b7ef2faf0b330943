/*
 * Fights the caller's team against a rival and answers with the report and freshly drawn rivals,
 * whether the fight was won or lost. The rival's team comes from ManorRivals.TeamOf, which refuses
 * an id that was not offered to the caller.
 */
using Server.Api;
using Server.Fights;
using Server.Http;

namespace Server.Manor;

/// <summary>A fight against a rival whom the caller was offered.</summary>
[Api("manorchallenge")]
public sealed class ChallengeManor(ManorRivals rivals, Luck luck) : IGameApi
{
    public object Handle(ApiCall call)
    {
        var request = call.Json<ManorChallenge_request>("request");
        var team = request.StoryPlayerInfo ?? throw new RefusedException("That is no team.");
        // The fight data travels beside the team in the request and must be joined to it before
        // the snapshot and the fight.
        team.FightData = request.FightData ?? new();
        team = call.Snapshot(team);
        var report = FightComputer.Fight(team, rivals.TeamOf(call.UserId, request.TargetUid), luck.Seed());
        return new ManorChallenge_response
        {
            Result = report.Success ? ManorChallenge_response.Won : ManorChallenge_response.Lost,
            StoryReport = report,
            PlayerList = rivals.Draw(call.UserId, team.TeamPower()),
        };
    }
}
