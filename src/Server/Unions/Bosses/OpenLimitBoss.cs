/*
 * Starts a new run of the limited boss through UnionDeeds, once the sign-in experience is full and
 * no earlier run is still going.
 */
using Server.Api;

namespace Server.Unions;

/// <summary>An officer opens the limited boss.</summary>
[Api("activeboss")]
public sealed class OpenLimitBoss(UnionHall hall, UnionDeeds deeds) : MemberApi(hall)
{
    protected override object Handle(ApiCall call, Union union, UnionMember member)
    {
        // The leader passes without the rule table being asked.
        Require(member.Job == UnionJob.Leader || UnionRules.May(member.Job, UnionActionType.Challenge));
        Require(UnionDeeds.CanOpenLimitBoss(union, Hall.Now), UnionResult.NotNow);
        deeds.OpenLimitBoss(union, member, Hall.Now);
        return BossReply(union, member);
    }
}
