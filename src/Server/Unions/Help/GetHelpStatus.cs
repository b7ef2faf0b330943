using Server.Api;

namespace Server.Unions;

/// <summary>How the named requests stand. Those that have been replaced are told only to whoever has helped with them.</summary>
[Api("uniontechhelp")]
public sealed class GetHelpStatus(UnionHall hall) : MemberApi(hall)
{
    protected override object Handle(ApiCall call, Union union, UnionMember member)
    {
        var asked = call.Text("helpId").Split(',');
        return new { Result = ApiResult.Success, Help = union.Helps.FindAll(request => asked.Contains(request.Id) && Concerns(request)) };

        bool Concerns(UnionHelpItem request) => request.HelpTimes.Contains($"{member.UserId}")
            || request == union.Helps.FindLast(other => other.Uid == request.Uid);
    }
}
