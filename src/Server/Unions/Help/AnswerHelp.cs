/*
 * Adds the caller to the helpers of one request, found by its id, if UnionDeeds.CanHelp lets them.
 */
using Server.Api;

namespace Server.Unions;

/// <summary>Helps with another member's research, once.</summary>
[Api("answerhelp")]
public sealed class AnswerHelp(UnionHall hall) : MemberApi(hall)
{
    protected override object Handle(ApiCall call, Union union, UnionMember member)
    {
        var request = union.Helps.Find(request => request.Id == call.Text("helpId")) ?? throw new UnionException(UnionResult.NotFound);
        Require(UnionDeeds.CanHelp(request, member.UserId, Hall.Now), UnionResult.NotNow);
        // CanHelp looks for this same id text, which is what stops a second help.
        request.HelpTimes.Add($"{member.UserId}");
        return UnionHall.Done;
    }
}
