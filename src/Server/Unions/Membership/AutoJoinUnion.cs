/*
 * Takes the liveliest union for each level condition the caller meets, and admits the caller at
 * once to the one of these with the most members.
 */
using Server.Api;

namespace Server.Unions;

/// <summary>Joins the liveliest union that is open to the caller.</summary>
[Api("autojoinunion")]
public sealed class AutoJoinUnion(UnionHall hall, UnionStore unions) : IGameApi
{
    public object Handle(ApiCall call) => hall.Answer(() =>
    {
        hall.RequireNoUnion(call.UserId);
        var met = UnionRules.LevelConditions.Where(condition => hall.MeetsRestriction(condition, call.UserId));
        // OfType drops the nulls of unions not found; MaxBy then gives null for an empty sequence,
        // which becomes NotFound.
        var chosen = met.Select(unions.Field.Liveliest).Select(unions.Find).OfType<Union>().MaxBy(union => union.Members.Count)
            ?? throw new UnionException(UnionResult.NotFound);
        chosen.Admit(call.UserId, hall.Now);
        hall.CatchUp(chosen);
        return UnionHall.Describe(chosen, call.UserId);
    });
}
