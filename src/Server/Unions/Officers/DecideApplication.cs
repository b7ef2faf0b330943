/*
 * Lets any job above plain member settle one application. Decide returns its outcome as a code
 * instead of throwing, so that the page of remaining applications goes out with a refusal too.
 */
using Server.Api;

namespace Server.Unions;

/// <summary>Accepts or refuses an application. The answer has the first page of the rest in any case.</summary>
[Api("verifyunion")]
public sealed class DecideApplication(UnionHall hall) : MemberApi(hall)
{
    /// <summary>
    /// Any other value of decide turns the applicant down.
    /// </summary>
    private const int Accept = 2;

    protected override object Handle(ApiCall call, Union union, UnionMember member)
    {
        Require(member.Job != UnionJob.Member);
        return Hall.Applications(union, 0, Decide(union, call.Number("applyId"), call.Number("decide") == Accept));
    }

    private int Decide(Union union, long applicant, bool isAccepted)
    {
        if (!union.Applicants.Contains(applicant))
        {
            return (int)UnionResult.NotFound;
        }

        // The applicant stays on the list and can be accepted once there is room.
        if (isAccepted && !union.HasRoom())
        {
            return (int)UnionResult.Full;
        }

        union.Applicants.Remove(applicant);
        if (isAccepted)
        {
            union.Admit(applicant, Hall.Now);
        }

        return ApiResult.Success;
    }
}
