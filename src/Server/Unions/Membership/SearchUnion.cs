/*
 * Looks a union up by the id typed in; text that is not a number is treated like an id that is not
 * found.
 */
using Server.Api;

namespace Server.Unions;

/// <summary>Finds a union by its id.</summary>
[Api("searchunion")]
public sealed class SearchUnion(UnionHall hall, UnionStore unions) : IGameApi
{
    public object Handle(ApiCall call) => hall.Answer(() =>
    {
        var union = long.TryParse(call.Text("unionId"), out var id) ? unions.Find(id) : null;
        return UnionHall.Describe(union, call.UserId);
    });
}
