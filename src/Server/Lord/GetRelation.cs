/*
 * Stores the power that the caller reports, then shows the relations of the player asked for, who
 * may be somebody else.
 */
using Server.Api;
using Server.Fights;

namespace Server.Lord;

/// <summary>A player's lord and slaves.</summary>
[Api("slavelist")]
public sealed class GetRelation(LordStore store) : IGameApi
{
    public object Handle(ApiCall call) => store.Visit(call.UserId, (realm, own) =>
    {
        var player = call.Number("playerId");
        own.Power = call.Amount("power");
        return realm.Find(player) != null ? realm.Relation(player) : new LordSlaveInfo { Result = LordResult.NotTakingPart };
    });
}
