/*
 * Overwrites the end time of a request that the caller owns; an unknown id is NotFound, and
 * another member's request is refused as NotAllowed.
 */
using Server.Api;

namespace Server.Unions;

/// <summary>Notes the new end of the caller's own research.</summary>
[Api("accHelpTime")]
public sealed class ShortenHelp(UnionHall hall) : MemberApi(hall)
{
    protected override object Handle(ApiCall call, Union union, UnionMember member)
    {
        var request = union.Helps.Find(request => request.Id == call.Text("helpId")) ?? throw new UnionException(UnionResult.NotFound);
        Require(request.Uid == $"{member.UserId}");
        request.EndTime = call.Number("endTime");
        return UnionHall.Done;
    }
}
