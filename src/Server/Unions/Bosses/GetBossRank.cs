/*
 * Ranks the union's members by their score against the daily bosses or the limited one, as
 * bossType says, and adds the caller's own rank and score. Members without damage are left out of
 * the list.
 */
using Server.Api;

namespace Server.Unions;

/// <summary>The members who have attacked, by the shields they have broken.</summary>
[Api("bossRank")]
public sealed class GetBossRank(UnionHall hall) : MemberApi(hall)
{
    protected override object Handle(ApiCall call, Union union, UnionMember member)
    {
        var isLimitBoss = call.Number("bossType") == 1;
        // The tuple compares shields first and damage only between equals: 5 shields with 10
        // damage rank above 4 shields with 900.
        var ranked = union.Members.Select(other => (Member: other, Score: other.ScoreAt(isLimitBoss)))
            .Where(entry => entry.Score.Damage > 0)
            .OrderByDescending(entry => (entry.Score.Shields, entry.Score.Damage))
            .Select(entry => new UnionMemberRow(Hall.Profile(entry.Member.UserId), entry.Member.Job, entry.Member.LastTime)
            {
                Shield = entry.Score.Shields,
                Damage = new FightData { Number = entry.Score.Damage },
            })
            .ToList();
        var own = member.ScoreAt(isLimitBoss);
        // Counts from 0, and is -1 for a caller who has no damage and so no row.
        var selfRank = ranked.FindIndex(row => row.Uid == $"{member.UserId}");
        return new
        {
            Result = ApiResult.Success,
            RankList = ranked,
            selfRank,
            selfShield = own.Shields,
            selfDamage = new FightData { Number = own.Damage },
        };
    }
}
