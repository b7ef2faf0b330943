using Server.Api;
using Server.Fights;
using Server.Players;
using Server.Ranks;

namespace Server.Lord;

/// <summary>A leaderboard of the best in the lord feature.</summary>
public abstract class LordBoard(LordStore store, PlayerDirectory players, Func<LordField, int, List<LordScore>> best) : IGameApi
{
    public object Handle(ApiCall call)
    {
        var own = store.Visit(call.UserId, (_, own) => own);

        // Their saves are looked into afterwards, when nobody has to wait for it.
        var rows = best(store.Field, RankReply.ListedPlayers).Select(entry => new LordRankRow(players.Entry(entry.UserId), entry));
        return new RankReply(rows, call.UserId) { SelfScore = own.Love, SelfBigScore = own.Tribute.Big() };
    }
}
