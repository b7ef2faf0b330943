using Protocol;
using Server.Api;

namespace Server.Unions;

/// <summary>How the named requests stand; those that have been replaced are left out.</summary>
[Api("uniontechhelp")]
public sealed class GetHelpStatus(UnionHall hall) : MemberApi(hall)
{
    protected override object Handle(ApiCall call, Union union, UnionMember member)
    {
        var asked = call.Text("helpId").Split(',');
        return new { Result = ApiResult.Success, Help = union.Helps.FindAll(request => asked.Contains(request.Id)) };
    }
}
