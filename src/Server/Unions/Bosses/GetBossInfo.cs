/*
 * Answers with the shared boss reply from MemberApi, and changes nothing itself.
 */
using Server.Api;

namespace Server.Unions;

/// <summary>The union's bosses.</summary>
[Api("bossinfo")]
public sealed class GetBossInfo(UnionHall hall) : MemberApi(hall)
{
    protected override object Handle(ApiCall call, Union union, UnionMember member)
    {
        return BossReply(union, member);
    }
}
