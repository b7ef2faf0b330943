using Server.Api;
using Server.Fights;
using Server.Players;
using Server.Ranks;

namespace Server.Lord;

/// <summary>A leaderboard of the best in the lord feature.</summary>
public abstract class LordBoard(LordStore store, PlayerDirectory players, Func<LordField, int, List<LordScore>> best) : ILeaderboard
{
    public object Handle(ApiCall call)
    {
        var own = store.Visit(call.UserId, (_, own) => own);

        // Their saves are looked into afterwards, when nobody has to wait for it.
        var scores = best(store.Field, Leaderboards.ListedPlayers);
        var listed = players.Entries(scores.ConvertAll(score => score.UserId));
        var rows = scores.Select(score => new LordRankRow(listed[score.UserId], score));
        return new RankReply(rows, call.UserId) { SelfScore = own.Love, SelfBigScore = own.Tribute.Big() };
    }
}
