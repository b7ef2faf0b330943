using Protocol;
using Server.Api;

namespace Server.Unions;

/// <summary>Joins the liveliest union that is open to the caller.</summary>
[Api("autojoinunion")]
public sealed class AutoJoinUnion(UnionHall hall, UnionStore unions) : IGameApi
{
    public object Handle(ApiCall call) => hall.Answer(() =>
    {
        hall.RequireNoUnion(call.UserId);
        var open = unions.All().Where(union => union is { AddCondition: UnionBaseInfo.OpenToAll, Members.Count: > 0 } && union.HasRoom());
        var chosen = open.Where(union => hall.MeetsRestriction(union, call.UserId)).MaxBy(union => union.Members.Count)
            ?? throw new UnionException(UnionResult.NotFound);
        chosen.Admit(call.UserId, hall.Now);
        hall.CatchUp(chosen);
        return UnionHall.Describe(chosen, call.UserId);
    });
}
