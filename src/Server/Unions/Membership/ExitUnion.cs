/*
 * Dismisses the caller alone, or all members when the leader leaves and the rules allow
 * dissolving.
 */
using Server.Api;

namespace Server.Unions;

/// <summary>The caller leaves; when the leader does, the union is dissolved.</summary>
[Api("unionexit")]
public sealed class ExitUnion(UnionHall hall, UnionStore unions) : MemberApi(hall)
{
    protected override object Handle(ApiCall call, Union union, UnionMember member)
    {
        var isLeader = member.Job == UnionJob.Leader;
        Require(!isLeader || UnionRules.May(member.Job, UnionActionType.Dissolve));
        // FindAll makes a list of its own, so the loop does not run over union.Members while
        // members are being dismissed.
        union.Members.FindAll(other => isLeader || other == member).ForEach(leaver => unions.Dismiss(union, leaver));
        return UnionHall.Done;
    }
}
