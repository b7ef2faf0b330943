/*
 * Dismisses a member through the store, if the caller stands higher and may manage members.
 */
using Server.Api;

namespace Server.Unions;

/// <summary>Sends a lower member away.</summary>
[Api("kickunionmember")]
public sealed class KickMember(UnionHall hall, UnionStore unions) : MemberApi(hall)
{
    protected override object Handle(ApiCall call, Union union, UnionMember member)
    {
        var target = union.Member(call.Number("target")) ?? throw new UnionException(UnionResult.NotFound);
        // Lower job values stand higher; the strict comparison also rules out kicking oneself.
        Require(member.Job < target.Job && UnionRules.May(member.Job, UnionActionType.MemberManage));
        unions.Dismiss(union, target);
        return UnionHall.Done;
    }
}
