/*
 * Lists the members as rows, sorted by job and then by latest LastTime; the leader comes first
 * because Leader is the lowest job value.
 */
using Server.Api;

namespace Server.Unions;

/// <summary>The members, the leader first.</summary>
[Api("getmemberunion")]
public sealed class GetMembers(UnionHall hall) : MemberApi(hall)
{
    protected override object Handle(ApiCall call, Union union, UnionMember member)
    {
        var rows = union.Members.OrderBy(other => other.Job).ThenByDescending(other => other.LastTime).Select(Hall.Row);
        return new { Result = ApiResult.Success, playerList = rows.ToList() };
    }
}
