/*
 * Frees a slave if the caller is their lord at this moment. Visit catches up on past events first,
 * so a slave lost in them is refused here.
 */
using Server.Api;

namespace Server.Lord;

/// <summary>Lets one of the caller's slaves go.</summary>
[Api("lordpardon")]
public sealed class PardonSlave(LordStore store) : IGameApi
{
    public object Handle(ApiCall call) => store.Visit(call.UserId, (realm, _) =>
    {
        var slave = call.Number("targetUid");
        if (realm.LordOf(slave) != call.UserId)
        {
            return new LordHelp { Result = LordResult.NotYourSlave };
        }

        realm.Pardon(call.UserId, slave);
        return new LordHelp { Result = ApiResult.Success };
    });
}
