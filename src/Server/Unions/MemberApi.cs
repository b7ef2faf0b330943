/*
 * Base of the calls that need a union. The public Handle lets UnionHall.AsMember supply the
 * caller's union and member, then runs the subclass's own Handle with them. Subclasses refuse by
 * throwing through Require, and the boss calls share BossReply.
 */
using Server.Api;

namespace Server.Unions;

/// <summary>An API that only a member may call, and only about their own union.</summary>
public abstract class MemberApi(UnionHall hall) : IGameApi
{
    protected UnionHall Hall { get; } = hall;

    public object Handle(ApiCall call) => Hall.AsMember(call.UserId, (union, member) => Handle(call, union, member));

    /// <summary>
    /// Throws instead of returning, so the code after a failed Require is not reached.
    /// </summary>
    protected static void Require(bool condition, UnionResult refusal = UnionResult.NotAllowed) =>
        UnionException.Unless(condition, refusal);

    /// <summary>
    /// Built from the union and member as they stand at the call, so changes must come first.
    /// signValue is the experience a sign-in has just added, and 0 for the other calls.
    /// </summary>
    protected static object BossReply(Union union, UnionMember member, int signValue = 0) => new
    {
        Result = ApiResult.Success,
        SignValue = signValue,
        BossInfo = new UnionBossInfo
        {
            AttackTimes = member.Daily.Attacks,
            BossConfigID = union.Bosses.BossId,
            BossHp = UnionRules.FullHp(union.Bosses.BossId),
            Shield = union.Bosses.Shield,
            AttackLimitTimes = member.Limit.Attacks,
            LimitBossConfigID = UnionRules.LimitBossId,
            LimitBossHp = UnionRules.FullHp(UnionRules.LimitBossId),
            LimitShield = union.Bosses.LimitShield,
            LimitBossStartTime = union.Bosses.LimitStartTime,
            SignTime = member.SignTime,
            VipSignTime = member.VipSignTime,
            SignExp = union.Bosses.SignExp,
            VipSignUpExpEndTime = union.Bosses.DoubleSignUntil,
            VipSignUpPlayerNames = union.Bosses.Sponsors,
            SendLeaderTimes = member.SendLeaderTimes,
        },
    };

    protected abstract object Handle(ApiCall call, Union union, UnionMember member);
}
