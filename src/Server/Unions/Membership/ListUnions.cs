/*
 * Gathers the unions applied to and a random draw of those with room, drops the empty and full
 * ones, shuffles the rest and offers up to eight.
 */
using Server.Api;

namespace Server.Unions;

/// <summary>Some unions with room, those that the caller has applied to first.</summary>
[Api("listunion")]
public sealed class ListUnions(UnionHall hall, UnionStore unions, Luck luck) : IGameApi
{
    private const int Offered = 8;
    private const int Candidates = 24;

    public object Handle(ApiCall call) => hall.Answer(() =>
    {
        // Union here is the set operation, so an id found in both sources comes up once.
        var ids = unions.Field.AppliedTo(call.UserId).Union(unions.Field.WithRoom(luck.Draw(), Candidates));
        var found = ids.Select(id => unions.Find(id)).OfType<Union>();
        var open = luck.Shuffle(found.Where(union => union.Members.Count > 0 && union.HasRoom()));
        // The sort is stable, so the shuffled order survives among unions with the same AddState.
        var offered = open.Select(union => union.Describe(call.UserId)).OrderByDescending(union => union.AddState).Take(Offered);
        return new { Result = ApiResult.Success, unionList = offered.ToList() };
    });
}
