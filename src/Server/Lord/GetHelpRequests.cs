/*
 * Offers up to five slaves whom Refusal would let the caller rescue now, and rechecks the kept
 * ones at each call.
 */
using Server.Api;

namespace Server.Lord;

/// <summary>Slaves who call for help; the list stays until it is refreshed.</summary>
[Api("seekhelplist")]
public sealed class GetHelpRequests(LordStore store, Luck luck) : IGameApi
{
    private const int Listed = 5;
    private const int Candidates = 8;

    public object Handle(ApiCall call) => store.Visit(call.UserId, (realm, own) =>
    {
        own.Helpable.RemoveAll(other => !NeedsHelp(other));
        if (call.Text("refresh") == bool.TrueString || own.Helpable.Count == 0)
        {
            // False sorts before true, so people come before robots. The sort is stable and keeps
            // the shuffled order within both groups.
            own.Helpable = [.. luck.Shuffle(realm.Near(call.UserId, NeedsHelp).Take(Candidates)).OrderBy(realm.IsRobot).Take(Listed)];
        }

        return realm.List(own.Helpable);

        bool NeedsHelp(long other) => realm.Refusal(call.UserId, other, AttackType.save) == ApiResult.Success;
    });
}
