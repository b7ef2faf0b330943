/*
 * Shows the page of applicants that index asks for to any job above plain member.
 */
using Server.Api;

namespace Server.Unions;

/// <summary>One page of the waiting applications.</summary>
[Api("getunionapply")]
public sealed class GetApplications(UnionHall hall) : MemberApi(hall)
{
    protected override object Handle(ApiCall call, Union union, UnionMember member)
    {
        Require(member.Job != UnionJob.Member);
        return Hall.Applications(union, call.Number("index"));
    }
}
