using Server.Api;
using Server.Fights;

namespace Server.Lord;

/// <summary>Hands the lord's share of collected idle gold on; refused for a caller who serves nobody.</summary>
[Api("lordturnin")]
public sealed class TurnInTribute(LordStore store) : IGameApi
{
    public object Handle(ApiCall call) => store.Visit(call.UserId, (realm, _) =>
    {
        if (realm.LordOf(call.UserId) is not (> 0 and var lord))
        {
            return new LordTurninResponse { Result = LordResult.NotYourLord };
        }

        realm.PayTribute(call.UserId, Math.Min(call.Amount("coin"), LordRules.LargestTribute(realm.StageOf(lord))));
        return new LordTurninResponse { Result = ApiResult.Success };
    });
}
