/*
 * Changes a member's job after checking rank and rights. Lower UnionJob values stand higher, with
 * Leader lowest and Member highest.
 */
using Server.Api;

namespace Server.Unions;

/// <summary>Gives a lower member another job. Who hands the leadership over becomes a plain member.</summary>
[Api("unionappoint")]
public sealed class AppointMember(UnionHall hall) : MemberApi(hall)
{
    protected override object Handle(ApiCall call, Union union, UnionMember member)
    {
        var job = (UnionJob)call.Number("Job");
        var target = union.Member(call.Number("target")) ?? throw new UnionException(UnionResult.NotFound);
        Require(job is >= UnionJob.Leader and <= UnionJob.Member, UnionResult.BadValue);
        // Strictly lower, so nobody can appoint themselves or an equal.
        Require(member.Job < target.Job);
        Require(UnionRules.May(member.Job, job == UnionJob.Leader ? UnionActionType.MakeOverLeader : UnionActionType.MemberManage));
        var viceLeaders = union.Members.Count(other => other.Job == UnionJob.SecLeader);
        // Only the leader names vice leaders, and only while a place is free.
        Require(job != UnionJob.SecLeader || (member.Job == UnionJob.Leader && viceLeaders < UnionRules.ViceLeaders));
        if (job == UnionJob.Leader)
        {
            // The old leader steps down before the target rises; the other way round, Find could
            // meet the new leader and demote them.
            union.Members.Find(other => other.Job == UnionJob.Leader)!.Job = UnionJob.Member;
        }

        target.Job = job;
        return UnionHall.Done;
    }
}
