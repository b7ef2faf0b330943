using Server.Api;

namespace Server.Unions;

/// <summary>A member asks the officers, once, to open the limited boss.</summary>
[Api("notifyBossOpen")]
public sealed class AskToOpenLimitBoss(UnionHall hall, UnionChannel channel) : MemberApi(hall)
{
    protected override object Handle(ApiCall call, Union union, UnionMember member)
    {
        Require(UnionDeeds.CanOpenLimitBoss(union, Hall.Now) && member.SendLeaderTimes++ == 0, UnionResult.NotNow);
        channel.Post(union, member, ChatMsgType.PromptToUnlockLimitedTimeBoss, Hall.Now);
        return BossReply(union, member);
    }
}
