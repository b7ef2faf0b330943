/*
 * Checks a requested fight against the realm's rules, computes it at once and has the realm record
 * the outcome. The opponent need not be the target: whoever attacks somebody's slave fights the
 * lord, while a revolt is fought against the target.
 */
using Server.Api;
using Server.Fights;
using Server.Http;

namespace Server.Lord;

/// <summary>A conquest, a revolt or a rescue.</summary>
[Api("lordfight")]
public sealed class FightForLordship(LordStore store, Luck luck) : IGameApi
{
    public object Handle(ApiCall call) => store.Visit(call.UserId, (realm, own) =>
    {
        var (team, target, type) = (call.Snapshot(), call.Number("targetUid"), (AttackType)call.Number("operateType"));
        if (!Enum.IsDefined(type))
        {
            throw new RefusedException("There is no such kind of fight.");
        }

        if (realm.Refusal(call.UserId, target, type) is not ApiResult.Success and var refusal)
        {
            return new LordFight { Result = refusal };
        }

        var report = FightComputer.Fight(team, realm.TeamOf(realm.OpponentIn(target, type)), luck.Seed());
        own.Power = team.TeamPower();
        // A defeat is concluded too, since this also writes the reports. The relation is read only
        // afterwards, so that the reply shows the new state.
        realm.Conclude(call.UserId, target, type, report.Success);
        var relation = realm.Relation(call.UserId);
        return new LordFight { Result = ApiResult.Success, StoryReport = report, LordInfo = relation, SlaveInfo = relation.SlaveInfo };
    });
}
