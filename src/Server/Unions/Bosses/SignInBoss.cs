using Server.Api;

namespace Server.Unions;

/// <summary>Adds the caller's daily share, or a sponsor's, to the call for the limited boss.</summary>
[Api("signinboss")]
public sealed class SignInBoss(UnionHall hall, UnionDeeds deeds) : MemberApi(hall)
{
    protected override object Handle(ApiCall call, Union union, UnionMember member)
    {
        var isVip = call.Number("signType") == 1;
        Require(UnionDeeds.CanSign(union, isVip ? member.VipSignTime : member.SignTime, Hall.Now), UnionResult.NotNow);
        var value = deeds.Sign(union, member, Hall.Now, isVip ? Hall.Profile(member.UserId).NickName : null);
        return BossReply(union, member, value);
    }
}
