using Server.Api;
using Server.Fights;
using Server.Players;
using Server.Ranks;

namespace Server.Lord;

/// <summary>A leaderboard of everybody in the lord feature who has any score.</summary>
public abstract class LordBoard(LordStore store, PlayerDirectory players, Func<Subject, double> score) : IGameApi
{
    public object Handle(ApiCall call) => store.Visit(call.UserId, (realm, own) =>
    {
        var rows = realm.Subjects.Where(entry => score(entry.Value) > 0).OrderByDescending(entry => score(entry.Value))
            .Select(entry => new LordRankRow(players.Entry(entry.Key), entry.Value));
        return new RankReply(rows, call.UserId) { SelfScore = own.Love, SelfBigScore = own.Tribute.Big() };
    });
}
