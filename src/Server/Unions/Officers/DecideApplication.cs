using Protocol;
using Server.Api;

namespace Server.Unions;

/// <summary>Accepts or refuses an application, and answers the first page of the rest.</summary>
[Api("verifyunion")]
public sealed class DecideApplication(UnionHall hall) : MemberApi(hall)
{
    private const int Accept = 2;

    protected override object Handle(ApiCall call, Union union, UnionMember member)
    {
        var applicant = call.Number("applyId");
        Require(member.Job != UnionJob.Member);
        Require(union.Applicants.Remove(applicant), UnionResult.NotFound);
        if (call.Number("decide") == Accept)
        {
            Require(union.HasRoom(), UnionResult.Full);
            union.Admit(applicant, Hall.Now);
        }

        return Hall.Applications(union, 0);
    }
}
