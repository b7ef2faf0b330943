/*
 * Settles one challenge within a single visit to the arena, so that the check, the fight and the
 * noted win work on the same standing.
 */
using Server.Api;
using Server.Fights;
using Server.Http;

namespace Server.Arena;

/// <summary>A fight against one of the opponents on offer.</summary>
[Api("pvpfight")]
public sealed class Challenge(ArenaStore arena) : IGameApi
{
    public object Handle(ApiCall call) => arena.Visit(call.UserId, (ladder, now) =>
    {
        var (own, target) = (ladder.Own, call.Number("targetUid"));
        // Somebody never beaten counts as beaten at 0, so no rest holds them back.
        if (!own.Opponents.Contains(target) || now < own.BeatenAt.GetValueOrDefault(target) + ArenaRules.RestSeconds)
        {
            throw new RefusedException("That player cannot be challenged now.");
        }

        var report = ladder.Attack(call.Snapshot(), target, now);
        if (report.Success)
        {
            own.BeatenAt[target] = now;
        }

        return report;
    });
}
