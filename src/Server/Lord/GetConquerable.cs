/*
 * Keeps up to five ids in the caller's record, drawn at random from the sixteen that Near ranks
 * closest in power.
 */
using Server.Api;
using Server.Fights;

namespace Server.Lord;

/// <summary>Whom the caller might conquer; the list stays until it is refreshed or used up.</summary>
[Api("conquerablelist")]
public sealed class GetConquerable(LordStore store, Luck luck) : IGameApi
{
    private const int Listed = 5;
    private const int Candidates = 16;

    public object Handle(ApiCall call) => store.Visit(call.UserId, (realm, own) =>
    {
        // Stored before the search, because Near measures others against this figure.
        own.Power = call.Amount("power");
        // List needs a subject behind each id, so those who have left are dropped first.
        own.Conquerable.RemoveAll(other => realm.Find(other) == null || realm.LordOf(other) == call.UserId);
        if (call.Text("refresh") == bool.TrueString || own.Conquerable.Count == 0)
        {
            own.Conquerable = [.. luck.Shuffle(realm.Near(call.UserId, _ => true).Take(Candidates)).Take(Listed)];
        }

        return realm.List(own.Conquerable);
    });
}
