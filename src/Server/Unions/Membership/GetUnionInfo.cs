using Server.Api;

namespace Server.Unions;

/// <summary>The caller's union. For one without, the unions they have applied to get to decide first.</summary>
[Api("getunioninfo")]
public sealed class GetUnionInfo(UnionHall hall, UnionStore unions) : IGameApi
{
    private static readonly UnionBaseInfo NoUnion = new() { Id = UnionBaseInfo.NoUnion };

    public object Handle(ApiCall call) => hall.Answer(() =>
    {
        if (unions.UnionIdOf(call.UserId) == null)
        {
            foreach (var applied in unions.Field.AppliedTo(call.UserId))
            {
                hall.CatchUp(unions.Find(applied)!);
            }
        }

        return new { Result = ApiResult.Success, unionInfo = hall.OwnUnion(call.UserId)?.Describe(call.UserId) ?? NoUnion };
    });
}
