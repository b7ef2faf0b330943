/*
 * Takes the report of a fight that CheckBoss allowed and passes it to UnionDeeds.Strike, with the
 * client's shields, experience and damage held within fixed bounds. The member's IsAttacking,
 * AttackedRun and AttackedBoss, set by CheckBoss, tell whether a report is due and which boss it
 * was meant for.
 */
using Newtonsoft.Json;
using Server.Api;

namespace Server.Unions;

/// <summary>Takes the result of the attack that was allowed last.</summary>
[Api("challengeboss")]
public sealed class ChallengeBoss(UnionHall hall) : MemberApi(hall)
{
    private const int MostShields = 60;
    private const int MostExperience = 600;
    private const double MostDamage = 1e200;

    private static double ReadDamage(string json)
    {
        try
        {
            // The text "null" deserializes to null, so a blank FightData stands in for it.
            var damage = JsonConvert.DeserializeObject<FightData>(json) ?? new FightData();
            // Number 2.5 with Power 3 gives 2500. Zero, negative and NaN numbers give 0, since
            // none of them is greater than 0.
            return damage.Number > 0 ? Math.Min(damage.Number * Math.Pow(10, damage.Power), MostDamage) : 0;
        }
        catch (JsonException)
        {
            throw new UnionException(UnionResult.BadValue);
        }
    }

    protected override object Handle(ApiCall call, Union union, UnionMember member)
    {
        var isLimitBoss = call.Number("bossType") == 1;
        Require(member.IsAttacking && member.ScoreAt(isLimitBoss).Attacks < UnionRules.MostAttacks(isLimitBoss), UnionResult.NotNow);
        // Cleared before the run is compared, so a late report uses up its permission too.
        member.IsAttacking = false;
        if (member.AttackedRun != union.Bosses.RunOf(isLimitBoss))
        {
            // An earlier run's fight: it takes nothing from the boss that is up, and none of its attacks.
            return BossReply(union, member);
        }

        var (shields, experience) = (Math.Clamp(call.Number("shield"), 0, MostShields), Math.Clamp(call.Number("exp"), 0, MostExperience));
        // Only the daily bosses follow one another within a run, so only there can another boss be
        // up by now.
        var isBeaten = !isLimitBoss && member.AttackedBoss != union.Bosses.BossId;
        UnionDeeds.Strike(union, member, isLimitBoss, shields, ReadDamage(call.Text("damage")), (int)experience, isBeaten);
        return BossReply(union, member);
    }
}
