using Newtonsoft.Json;
using Server.Api;
using Server.Http;

namespace Server.Sprints;

/// <summary>Takes a player's total in a sprint, as a whole or as a big number, and answers with their group.</summary>
[Api("addsprintscore")]
public sealed class AddSprintScore(SprintBoard board) : IGameApi
{
    public object Handle(ApiCall call)
    {
        var run = SprintRun.Of(call);
        var total = Math.Max(call.Number("total"), BigTotal(call));
        board.Report(run, call.UserId, double.IsFinite(total) && total > 0 ? total : throw new RefusedException("That is no score."));
        return board.Standings(run, call.UserId);
    }

    private static double BigTotal(ApiCall call)
    {
        try
        {
            return JsonConvert.DeserializeObject<FightData>(call.Text("bigTotal")) is { } big
                ? Math.Round(big.Number * Math.Pow(10, big.Power))
                : 0;
        }
        catch (JsonException)
        {
            throw new RefusedException("That is no score.");
        }
    }
}
