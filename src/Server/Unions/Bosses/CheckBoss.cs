/*
 * Opens the two-step attack that ChallengeBoss closes: it checks that the boss can be attacked and
 * notes on the member which run and boss the attack was allowed on. Nothing is struck or counted
 * yet.
 */
using Server.Api;

namespace Server.Unions;

/// <summary>Allows one attack on the boss that is up.</summary>
[Api("checkboss")]
public sealed class CheckBoss(UnionHall hall) : MemberApi(hall)
{
    protected override object Handle(ApiCall call, Union union, UnionMember member)
    {
        var isLimitBoss = call.Number("bossType") == 1;
        Require(UnionDeeds.CanAttack(union, member, isLimitBoss, Hall.Now), UnionResult.NotNow);
        // The client must name the daily boss that is up now.
        Require(isLimitBoss || call.Number("bossID") == union.Bosses.BossId, UnionResult.NotNow);
        (member.IsAttacking, member.AttackedRun) = (true, union.Bosses.RunOf(isLimitBoss));
        member.AttackedBoss = union.Bosses.BossId;
        return BossReply(union, member);
    }
}
