using Protocol;
using Server.Api;

namespace Server.Unions;

/// <summary>Some unions with room, those that the caller has applied to first.</summary>
[Api("listunion")]
public sealed class ListUnions(UnionHall hall, UnionStore unions, Luck luck) : IGameApi
{
    private const int Offered = 8;

    public object Handle(ApiCall call) => hall.Answer(() =>
    {
        var open = luck.Shuffle(unions.All().Where(union => union.Members.Count > 0 && union.HasRoom()));
        var offered = open.Select(union => union.Describe(call.UserId)).OrderByDescending(union => union.AddState).Take(Offered);
        return new { Result = ApiResult.Success, unionList = offered.ToList() };
    });
}
