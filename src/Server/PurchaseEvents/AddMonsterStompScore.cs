using Server.Api;

namespace Server.PurchaseEvents;

/// <summary>Takes a player's total in either purchase event and answers with their group.</summary>
[Api("addmonsterstompscore")]
public sealed class AddMonsterStompScore(PurchaseEventBoard board) : IGameApi
{
    public object Handle(ApiCall call)
    {
        var run = PurchaseEventRun.Of(call);
        board.Report(run, call.UserId, call.Number("total"));
        return board.Standings(run, call.UserId);
    }
}
